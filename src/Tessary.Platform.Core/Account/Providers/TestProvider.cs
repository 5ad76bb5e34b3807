using Tessary.Platform.Desktop;

namespace Tessary.Platform.Account.Providers;

/// <summary>Is always signed in, as the Facebook test user that the settings name. It is registered by nothing.</summary>
sealed class TestProvider : LoginProvider
{
    public TestProvider() : base(ProviderType.Facebook) => Identity = new(PlayerID, Token);

    public string? PlayerID { get; } = DesktopLayer.Current.Settings.TestProviderPlayerId;
    public string? Token { get; } = DesktopLayer.Current.Settings.TestProviderToken;

    public override void Login(Action<PlayerInfoFromProvider>? success = null, Action<string>? failure = null) => success?.Invoke(Identity!);

    public override bool Logout() => true;
}
