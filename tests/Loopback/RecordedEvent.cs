namespace Loopback;

/// <summary>An analytics event as its receiver sees it: a message has been flattened by then.</summary>
public sealed record RecordedEvent(string Id, IReadOnlyDictionary<string, string?> Parameters, bool OneTime = false)
{
    public string? this[string name] => Parameters[name];

    /// <summary>The id and the parameters in their order, such as "Bought item=rope price=3", to be compared in one go.</summary>
    public override string ToString() => Id + string.Concat(Parameters.Select(parameter => $" {parameter.Key}={parameter.Value ?? "null"}"));
}
