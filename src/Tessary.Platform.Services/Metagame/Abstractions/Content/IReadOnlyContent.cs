using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Metagame.Abstractions.Content;

/// <summary>A bundle of currencies and items.</summary>
public interface IReadOnlyContent
{
    IReadOnlyCurrency[] GetCurrencies();

    IReadOnlyList<IReadOnlyItem> GetItems();
}
