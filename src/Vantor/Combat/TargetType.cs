namespace Vantor.Combat;

/// <summary>The side that a fighter attacks.</summary>
public enum TargetType { Player, Monster }
