namespace Vantor.Gameplay.Dungeon;

/// <summary>A line that floats above the hero when a container is done.</summary>
public sealed record EncounterStatusMessage(string Message, Colour Color);
