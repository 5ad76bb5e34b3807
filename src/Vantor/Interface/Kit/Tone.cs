namespace Vantor.Interface.Kit;

/// <summary>What the colour of a button says.</summary>
public enum Tone
{
    /// <summary>The main action; a screen has one.</summary>
    Gold,

    /// <summary>All others, a "no" included.</summary>
    Violet,

    /// <summary>Closes, or costs the run or health.</summary>
    Red,
}
