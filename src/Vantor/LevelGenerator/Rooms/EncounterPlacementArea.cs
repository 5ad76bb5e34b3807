namespace Vantor.LevelGenerator.Rooms;

/// <summary>Marks where encounters may stand, and at which height: the unit square of its object, scaled and turned by quarters.</summary>
public sealed class EncounterPlacementArea : Component;
