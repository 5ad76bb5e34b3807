using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Handlers;

/// <summary>The request for the catalogue, for those who have no store and no cache.</summary>
interface IStoreConfigurationHandler
{
    void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure);
}
