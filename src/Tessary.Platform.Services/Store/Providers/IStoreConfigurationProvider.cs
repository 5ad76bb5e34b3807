using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Providers;

/// <summary>Fetches the catalogue for those who have no store.</summary>
interface IStoreConfigurationProvider
{
    void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure);
}
