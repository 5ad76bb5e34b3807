using Tessary.Persistency;
using Tessary.Platform.ApplicationEvents;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Account.Providers;

/// <summary>Sign in with Apple, which this kind of computer doesn't have.</summary>
sealed class SignInWithAppleProvider : NotAvailableProvider
{
    /// <summary>Takes what a working one would need, so that the builder is the same everywhere.</summary>
    public SignInWithAppleProvider(
        IPlatformLogger logger, IPlatformApplicationEvents applicationEvents, IFilePersistency persistence, object? signInWithApple = null)
        : base(logger) { }
}
