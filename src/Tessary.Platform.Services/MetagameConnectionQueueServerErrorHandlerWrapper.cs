using Tessary.Platform.Metagame;
using Tessary.Platform.Metagame.Requests;

namespace Tessary.Platform;

/// <summary>Puts a game's own handler in the place of the queue's policy.</summary>
sealed class MetagameConnectionQueueServerErrorHandlerWrapper(IMetagameConnectionQueueServerErrorHandler? handler) : IMetagameQueueServerErrorHandler
{
    public void HandleQueuedRequestFailed(IMetagameQueueRequest request, IMetagameError error) =>
        handler?.HandleQueuedRequestFailure(new(request.Identifier, request.Route, request.Options), new(error));
}
