namespace Engine;

/// <summary>What an element makes of clicks that follow each other without a pause.</summary>
public enum Repeats
{
    /// <summary>Each one counts.</summary>
    Counted,

    /// <summary>Only the first counts, so a double click never pays twice.</summary>
    Ignored,

    /// <summary>It is clicked again and again without looking, as the ground is. A dialog that opens meanwhile waits for a pause.</summary>
    Expected,

    /// <summary>The player lies in wait for it, as for a fish, and may be clicking at its place before it is there.</summary>
    Anticipated,
}
