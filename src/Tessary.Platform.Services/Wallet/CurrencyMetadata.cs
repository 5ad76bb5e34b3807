namespace Tessary.Platform.Wallet;

/// <inheritdoc cref="ICurrencyMetadata"/>
public sealed record CurrencyMetadata(IReadOnlyDictionary<string, string>? PropertyMap) : ICurrencyMetadata;
