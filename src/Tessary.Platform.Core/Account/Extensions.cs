namespace Tessary.Platform.Account;

/// <summary>The words for what is wrong with a provider.</summary>
public static class Extensions
{
    public static PlatformAccountError ToAccountError(this LoginControllerError error, ProviderType providerType, string? additionalMsg = null) =>
        new(400, error switch
        {
            LoginControllerError.NotAvailable => $"{providerType} not available for current platform.",
            LoginControllerError.NotLoggedIn => $"{providerType}: User not logged in.",
            LoginControllerError.FailedToLogin => $"{providerType}: Failed to log in",
            LoginControllerError.ProviderNotFound => $"Unable to retrieve provider. {additionalMsg}",
            _ => "Unknown error during request.",
        });
}
