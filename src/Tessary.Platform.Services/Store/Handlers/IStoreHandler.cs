using Tessary.Platform.Store.Entities;
using Models = Tessary.Platform.Store.API.Models;

namespace Tessary.Platform.Store.Handlers;

/// <summary>The requests for the catalogue and the pending orders.</summary>
interface IStoreHandler
{
    void RequestPendingOrders(Action<PendingOrders>? success, Action<Error>? failure);

    /// <summary>A catalogue that the encoder can't take is a failure.</summary>
    void RequestStoreContent(Action<Models.StoreContent>? success, Action<Error>? failure);
}
