using System.Text.Json;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <summary>Makes new entities of what the service sent, and throws a <see cref="JsonException"/> where that lacks something vital.</summary>
interface IWalletEncoder
{
    WalletBalance ToEntity(Models.WalletBalance balance);

    WalletCurrency ToEntity(Models.WalletCurrency currency);

    CurrencyMetadata ToEntity(Models.CurrencyMetadata metadata);

    List<ICurrencyConversionRate> ToEntity(IEnumerable<Models.WalletConversionDefinition> rates);
}
