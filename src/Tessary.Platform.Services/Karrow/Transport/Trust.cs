using System.Collections.Immutable;
using System.Net;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Karrow.Transport;

/// <summary>Which servers to believe: those that the system trusts or the root file vouches for, and of these only the pinned ones, if any.</summary>
/// <param name="RootFile">Certificates in PEM form.</param>
sealed record Trust(string? RootFile, ImmutableHashSet<string> PinnedKeys, bool SkipsPins)
{
    /// <summary>The handshake carries the player's token, so it may go in the clear only where it doesn't leave the computer.</summary>
    public static bool NeedsTls(string host) => IPAddress.TryParse(host, out IPAddress? address)
        ? !IPAddress.IsLoopback(address)
        : !host.Equals("localhost", StringComparison.OrdinalIgnoreCase);

    public Trust Pinning(X509Certificate2 certificate) => this with { PinnedKeys = PinnedKeys.Add(KeyOf(certificate)) };

    /// <summary>Reads the root file, so it isn't for the game's thread.</summary>
    public SslClientAuthenticationOptions OptionsFor(string host)
    {
        X509Certificate2Collection roots = [];
        if (RootFile != null)
            roots.ImportFromPemFile(RootFile);
        return new()
        {
            TargetHost = host,
            RemoteCertificateValidationCallback = (_, certificate, chain, errors) =>
                certificate is X509Certificate2 server && chain != null && IsVouchedFor(server, chain, errors, roots) && IsPinned(chain),
        };
    }

    static string KeyOf(X509Certificate2 certificate) => Convert.ToBase64String(certificate.PublicKey.ExportSubjectPublicKeyInfo());

    static bool IsVouchedFor(X509Certificate2 server, X509Chain chain, SslPolicyErrors errors, X509Certificate2Collection roots)
    {
        if (errors != SslPolicyErrors.RemoteCertificateChainErrors)
            return errors == SslPolicyErrors.None;
        chain.ChainPolicy.TrustMode = X509ChainTrustMode.CustomRootTrust;
        chain.ChainPolicy.CustomTrustStore.AddRange(roots);
        return chain.Build(server);
    }

    bool IsPinned(X509Chain chain) =>
        SkipsPins || PinnedKeys.IsEmpty || chain.ChainElements.Any(link => PinnedKeys.Contains(KeyOf(link.Certificate)));
}
