namespace Vantor.Gameplay.Town.Plan;

/// <summary>A story that waits somewhere in the town until it has been heard. Of two in one place, the first is told first.</summary>
/// <param name="Figure">What comes and goes with it, placed from the event's own spot.</param>
public sealed record SmallEvent(string Story, float BubbleHeight, Thing? Figure = null) : StorySpot;
