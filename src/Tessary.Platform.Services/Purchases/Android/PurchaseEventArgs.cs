using System.Text.Json.Serialization;

namespace Tessary.Platform.Purchases.Android;

/// <summary>How something that the plug-in was asked for has ended.</summary>
record PurchaseEventArgs
{
    public bool Success { get; init; }

    [JsonIgnore]
    public PurchaseErrorType? Error { get; init; }

    public string? ErrorMessage { get; init; }
}
