namespace Tessary.Platform.Account;

/// <inheritdoc cref="IProviderAssociationLoadError"/>
public sealed record ProviderAssociationLoadError(string Message) : IProviderAssociationLoadError;
