/*
 * Copies the service's models into fresh wallet entities, from the balance down through its
 * currencies to their metadata, so later changes to an amount do not reach the model.
 */
using Tessary.Platform.Shared;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <inheritdoc cref="IWalletEncoder"/>
sealed class WalletEncoder : IWalletEncoder
{
    public WalletBalance ToEntity(Models.WalletBalance balance)
    {
        OrderedDictionary<string, IWalletCurrency> currencies = [];
        // Entries go by the service's key, not by the currency's own Type.
        foreach ((string key, Models.WalletCurrency currency) in ServiceCall.Required(balance.Currencies))
            currencies[key] = ToEntity(ServiceCall.Required(currency));
        return new(currencies);
    }

    public WalletCurrency ToEntity(Models.WalletCurrency currency)
    {
        OrderedDictionary<string, ICurrencyMetadata> metadata = [];
        // Missing metadata counts as none, but a null entry within it is refused.
        foreach ((string key, Models.CurrencyMetadata notes) in currency.Metadata ?? [])
            metadata[key] = ToEntity(ServiceCall.Required(notes));
        return new(currency.Type ?? "", currency.Amount, metadata);
    }

    public CurrencyMetadata ToEntity(Models.CurrencyMetadata metadata) => new(metadata.PropertyMap);

    /// <summary>
    /// The first Required refuses a null rate as well as a missing source, so rate.To is read only
    /// when there is a rate.
    /// </summary>
    public List<ICurrencyConversionRate> ToEntity(IEnumerable<Models.WalletConversionDefinition> rates) =>
        [.. rates.Select(rate => new CurrencyConversionRate(ServiceCall.Required(rate?.From), ServiceCall.Required(rate.To), rate.Ratio))];
}
