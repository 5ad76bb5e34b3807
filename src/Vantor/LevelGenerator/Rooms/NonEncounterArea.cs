namespace Vantor.LevelGenerator.Rooms;

/// <summary>Marks where no encounter may stand: the unit square of its object, scaled and turned by quarters.</summary>
public sealed class NonEncounterArea : Component;
