namespace Vantor.Gameplay.Encounters;

/// <summary>Marks an object whose children are the places of a group of enemies.</summary>
public sealed class EnemyFormation : Component;
