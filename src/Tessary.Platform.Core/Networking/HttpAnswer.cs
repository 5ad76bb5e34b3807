namespace Tessary.Platform.Networking;

/// <summary>What came of an <see cref="HttpCall"/>.</summary>
/// <param name="StatusCode">0 when no answer arrived.</param>
/// <param name="ErrorText">The trouble in words; null after a success.</param>
public sealed record HttpAnswer(HttpOutcome Outcome, int StatusCode, string? ErrorText)
{
    public const string TimeoutText = "Request timeout";

    /// <summary>Empty unless all of it arrived.</summary>
    public byte[] Body { get; init; } = [];

    /// <summary>By name, in any letter case.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    /// <summary>No server was there at all, as on any computer that is offline.</summary>
    public bool IsOffline { get; init; }

    public bool IsError => Outcome != HttpOutcome.Success;
    public bool IsTimeout => ErrorText == TimeoutText;
}
