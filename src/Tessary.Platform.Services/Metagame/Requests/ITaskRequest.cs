namespace Tessary.Platform.Metagame.Requests;

/// <summary>A request that can be awaited.</summary>
interface ITaskRequest<TResponse>
{
    Task<(TResponse? Response, IMetagameError? Error)> GetAwaitable();
}
