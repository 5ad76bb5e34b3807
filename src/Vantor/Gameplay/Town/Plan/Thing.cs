namespace Vantor.Gameplay.Town.Plan;

/// <summary>A model that stands in the town.</summary>
/// <param name="Height">Metres above the ground.</param>
public sealed record Thing(string Model, float Scale = 1, float Height = 0) : StorySpot;
