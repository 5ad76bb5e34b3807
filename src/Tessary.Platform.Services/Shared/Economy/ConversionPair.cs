using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Shared.Economy;

/// <summary>One conversion: spend the source to get the target.</summary>
public readonly record struct ConversionPair(IReadOnlyCurrency Source, IReadOnlyCurrency Target)
{
    public override int GetHashCode() => unchecked((Source?.GetHashCode() ?? 0) * 33) ^ (Target?.GetHashCode() ?? 0);

    public override string ToString() => $"{Source?.Amount}({Source?.Type}) -> {Target?.Amount}({Target?.Type})";
}
