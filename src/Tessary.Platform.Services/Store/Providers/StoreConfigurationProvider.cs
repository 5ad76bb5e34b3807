/*
 * Passes the catalogue request straight to the handler; unlike StoreProvider, it fills no cache
 * and sends no analytics.
 */
using Tessary.Platform.Store.Entities;
using Tessary.Platform.Store.Handlers;

namespace Tessary.Platform.Store.Providers;

/// <inheritdoc cref="IStoreConfigurationProvider"/>
sealed class StoreConfigurationProvider(IStoreConfigurationHandler handler) : IStoreConfigurationProvider
{
    public void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure) => handler.RequestStoreContent(success, failure);
}
