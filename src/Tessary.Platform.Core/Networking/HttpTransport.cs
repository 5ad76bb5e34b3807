using System.Security.Cryptography.X509Certificates;

namespace Tessary.Platform.Networking;

/// <summary>
/// The one way of a game to the web. A host that ends in ".invalid" is answered right here, without a socket. So is every call
/// of a game without a window that has no <see cref="LoopbackPort"/>, because what it reports has never happened.
/// </summary>
public sealed class HttpTransport
{
    /// <summary>No service says more; whoever does is broken or hostile.</summary>
    public const int LargestAnswer = 16 << 20;

    static readonly HttpAnswer NoServer = new(HttpOutcome.ConnectionError, 0, "Cannot resolve destination host") { IsOffline = true };

    readonly Game _game;
    readonly Lazy<HttpLine> _line;   // the pool sends, too

    internal HttpTransport(Game game)
    {
        _game = game;
        _line = new(() => new(LoopbackPort, TrustedRoot));
        game.Ended += () =>
        {
            if (HasBeenOnline)
                _line.Value.Dispose();
        };
    }

    /// <summary>With it, every address leads to the port that it names on the loopback address. To be set before the first call.</summary>
    public Func<string, int, int>? LoopbackPort { get; set; }

    /// <summary>With it, only servers that this certificate vouches for are trusted. To be set before the first call.</summary>
    public X509Certificate2? TrustedRoot { get; set; }

    /// <summary>Whether anything was ever sent.</summary>
    public bool HasBeenOnline => _line.IsValueCreated;

    /// <summary>
    /// Calls back once, on the main thread, in a later frame. Being offline is a normal state:
    /// what the callback logs about a server that isn't there is <see cref="LogEntry.IsExpected"/>.
    /// </summary>
    public void Send(HttpCall call, Action<HttpAnswer> callback)
    {
        if (PlatformSettings.IsNowhere(call.Uri.Host) || (_game is HeadlessGame && LoopbackPort is null))
            Answer(NoServer);
        else
            _line.Value.Send(call, Answer);

        void Answer(HttpAnswer answer) => _game.Post(() =>
        {
            if (answer.IsOffline)
            {
                using (Log.Expected())
                    callback(answer);
            }
            else
            {
                callback(answer);
            }
        });
    }
}
