namespace Tessary.Platform.Consent;

/// <summary>Passes questions on to the consent library and its news back; the library keeps all state.</summary>
sealed class PlayerConsent : IPlayerConsent, IPlayerConsentInternal
{
    readonly IPlayerConsentNativeBinding _nativeBinding = GetNativeBinding();

    public PlayerConsent()
    {
        _nativeBinding.OnConsentResolvedBindingAction += status => ConsentResolved?.Invoke(status);
        _nativeBinding.OnShouldAskForConsentUpdatedBindingAction += shouldAsk => ShouldAskForConsentUpdated?.Invoke(shouldAsk);
    }

    public event Action<PlayerConsentStatus>? ConsentResolved;
    public event Action<bool>? ShouldAskForConsentUpdated;

    public PlatformLogLevel LogLevel { get; set; }
    public bool IsInitialized { get; private set; }
    public IPlayerConsent? Instance { get; private set; }

    /// <summary>A new binding, which starts the library anew and takes over its calls.</summary>
    public static IPlayerConsentNativeBinding GetNativeBinding() => new PlayerConsentAndroidBinding();

    public void Initialize() => (Instance, IsInitialized) = (this, true);

    public void GrantConsent() => _nativeBinding.GrantConsent();

    public bool ShouldAskForConsent() => _nativeBinding.ShouldAskForConsent();

    public bool IsInRegulatedRegion() => _nativeBinding.IsInRegulatedRegion();

    public PlayerConsentStatus GetConsentStatus() => _nativeBinding.GetCurrentConsentStatus();
}
