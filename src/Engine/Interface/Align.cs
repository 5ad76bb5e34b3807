namespace Engine;

/// <summary>Where something stands along one axis of its room.</summary>
public enum Align
{
    /// <summary>As the parent likes it: a row centres, a column widens, all others put it at the start.</summary>
    Natural,
    Start,
    Centre,
    End,
    Fill,
}
