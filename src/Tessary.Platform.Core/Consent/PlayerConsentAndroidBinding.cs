/*
 * Connects the consent service with the consent library of the desktop layer. Questions and orders
 * go straight to the library. Its news comes back through the callback bridge to the two On
 * methods, which raise the events for the service.
 */
using Tessary.Platform.Desktop;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Consent;

/// <inheritdoc cref="IPlayerConsentNativeBinding"/>
sealed class PlayerConsentAndroidBinding : IPlayerConsentNativeBinding
{
    /// <summary>
    /// The layer keeps one library of this kind, so the desktop one is made only if none is there
    /// yet, and a second binding gets the same object.
    /// </summary>
    readonly IConsentLibrary _nativePlayerConsent =
        DesktopLayer.Current.Library<IConsentLibrary>(() => new DesktopConsentLibrary(Game.Current.Preferences));

    /// <summary>
    /// Updates of the status get no receiver, so the bridge drops them. News that came during Init
    /// would find no subscriber, as the events can be subscribed to only after construction.
    /// </summary>
    public PlayerConsentAndroidBinding() => _nativePlayerConsent.Init(
        AndroidCurrentActivity.Instance.Context,
        new PlayerConsentAndroidCallbackBridge(OnShouldAskForConsentUpdated, statusUpdated: null, OnConsentResolved));

    public event Action<PlayerConsentStatus>? OnConsentResolvedBindingAction;
    public event Action<bool>? OnShouldAskForConsentUpdatedBindingAction;

    public void OnConsentResolved(PlayerConsentStatus consentResult) => OnConsentResolvedBindingAction?.Invoke(consentResult);

    public void OnShouldAskForConsentUpdated(bool shouldAskForConsent) => OnShouldAskForConsentUpdatedBindingAction?.Invoke(shouldAskForConsent);

    public void GrantConsent() => _nativePlayerConsent.GrantConsent();

    public void ResetConsent() => _nativePlayerConsent.ResetConsent();

    public PlayerConsentStatus GetCurrentConsentStatus() => (PlayerConsentStatus)_nativePlayerConsent.GetCurrentConsentStatus();

    public bool IsInRegulatedRegion() => _nativePlayerConsent.IsInRegulatedRegion();

    public bool ShouldAskForConsent() => _nativePlayerConsent.ShouldAskForConsent();
}
