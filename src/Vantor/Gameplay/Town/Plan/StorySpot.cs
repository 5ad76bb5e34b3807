namespace Vantor.Gameplay.Town.Plan;

/// <summary>The place of something that may be there only for a part of the story.</summary>
public record StorySpot : Spot
{
    /// <summary>The quest that brings it; empty if it is there from the start.</summary>
    public string After { get; init; } = "";

    /// <summary>The quest that takes it away; empty if it stays.</summary>
    public string Until { get; init; } = "";

    public bool IsAlwaysThere => After == "" && Until == "";
}
