/*
 * Fetches the catalogue from the service and encodes either all of it or one part. Each public
 * method only says what to pick from the answer, while Request does the sending and the check that
 * a catalogue came at all. Nothing is kept between calls, so asking for two parts costs two full
 * fetches.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;
using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <summary>Fetches the catalogue, and hands on the whole or one of its parts.</summary>
sealed class StoreConfigurationHandler(IPlatformNetworking networking, IStoreEncoder encoder, IPlatformLogger logger) : IStoreConfigurationHandler
{
    readonly ServiceRouteProvider _routes = new(ServiceRouteProvider.DefaultHost);

    public IPlatformLogger Logger => logger;

    public void RequestStoreContent(Action<IReadOnlyStoreContent>? success, Action<Error>? failure) => Request(encoder.ToEntity, success, failure);

    /// <summary>
    /// The encoder takes a null list here and makes it an empty one, so a catalogue without
    /// subscriptions is still a success.
    /// </summary>
    public void RequestStoreSubscriptions(Action<List<Subscription>>? success, Action<Error>? failure) =>
        Request(content => encoder.ToEntity(content.SubscriptionSkus), success, failure);

    /// <summary>
    /// Sections are required, unlike subscriptions: an empty list is fine, a missing one is not.
    /// </summary>
    public void RequestStoreSections(Action<List<Section>>? success, Action<Error>? failure) =>
        Request(content => ServiceCall.Required(content.Sections).Select(encoder.ToEntity).ToList(), success, failure);

    public void RequestStoreRefundConversion(Action<IReadOnlyRefundConversion>? success, Action<Error>? failure) =>
        Request(content => encoder.ToEntity(ServiceCall.Required(content.RefundConversion)), success, failure);

    /// <summary>
    /// The pick runs while the answer is being read, before success is called, so callers receive
    /// finished entities.
    /// </summary>
    void Request<T>(Func<Models.StoreContent, T> pick, Action<T>? success, Action<Error>? failure) =>
        new ServiceCall<GetStoreContentResponse>(networking, _routes.GetStoreContentRoute())
            .Ask(answer => pick(ServiceCall.Required(answer.StoreContent)), success, failure);
}
