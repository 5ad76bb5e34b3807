/*
 * Puts a wallet on the platform if its options and analytics are there, but initializes it only
 * after the login. It has to be built before the store, whose own login callback reads the
 * wallet's adapters.
 */
using Tessary.Platform.Wallet;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    WalletOptions? _walletOptions;

    /// <summary>Needs analytics, and starts after the login.</summary>
    public TessaryPlatformBuilder WithWallet(WalletOptions? options) => With(ref _walletOptions, options);

    void BuildWallet(TessaryPlatform platform)
    {
        if (_walletOptions is not { } options)
            return;
        if (platform.Analytics is not { } analytics)
        {
            Log.Warning("WalletOptions was set but not all dependencies are initialized.");
            return;
        }

        var wallet = new Wallet.Client.Internal.Wallet(platform.Threading, platform.Logger);
        platform.Wallet = wallet;
        // After a failed login the wallet stays on the platform uninitialized, and the game hears
        // of it through Initialized.
        WhenAuthenticated(InitializeWallet, error => options.Initialized?.Invoke(wallet, new(WalletErrorType.NotInitialized, error.Message)));

        void InitializeWallet() => wallet.Initialize(options, analytics, platform.Identification, platform.NetworkClient);
    }
}
