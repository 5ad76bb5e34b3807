namespace Tessary.Platform.Wallet;

/// <summary>Switches the wallet on. The callback hears when its start has ended, and the error if that failed.</summary>
public sealed class WalletOptions(Action<IWallet?, WalletError?>? walletInitialized)
{
    public Action<IWallet?, WalletError?>? Initialized { get; set; } = walletInitialized;
}
