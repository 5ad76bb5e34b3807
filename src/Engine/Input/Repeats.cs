namespace Engine;

/// <summary>What an element makes of presses that follow each other without a pause.</summary>
public enum Repeats
{
    /// <summary>Each one counts.</summary>
    Counted,

    /// <summary>Only the first counts, so a double click never pays twice.</summary>
    Ignored,

    /// <summary>It can't be undone, so only a press after a pause counts.</summary>
    Barred,

    /// <summary>It is clicked again and again without looking, as the ground is. What comes up meanwhile needs a long look.</summary>
    Expected,

    /// <summary>The player lies in wait for it, as for a fish or a spell, and may be pressing before it is there.</summary>
    Anticipated,
}
