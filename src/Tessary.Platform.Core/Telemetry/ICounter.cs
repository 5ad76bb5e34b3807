namespace Tessary.Platform.Telemetry;

/// <summary>A sum for each set of tags.</summary>
public interface ICounter
{
    private const string Moved = "Moved to the internal API as it should not be accessed by customers";

    [Obsolete(Moved)]
    string Name { get; }

    [Obsolete(Moved)]
    string? Description { get; }

    [Obsolete(Moved)]
    string? Unit { get; }

    [Obsolete(Moved)]
    long StartTime { get; }

    [Obsolete(Moved)]
    int Record { get; }

    void Add(int amount, IReadOnlyDictionary<string, string>? tags = null);
}
