using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Metagame.Abstractions.Content;

/// <summary>A bundle that can be filled. Its currencies are the wallet's.</summary>
public class Content : IReadOnlyContent
{
    public Currency[] Currencies { get; set; } = [];
    public IReadOnlyItem[] Items { get; set; } = [];

    public IReadOnlyCurrency[] GetCurrencies() => [.. Currencies];

    public IReadOnlyList<IReadOnlyItem> GetItems() => Items;
}
