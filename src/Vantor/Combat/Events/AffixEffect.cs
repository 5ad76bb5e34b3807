namespace Vantor.Combat.Events;

/// <summary>An affix shows on a fighter, or at a place. For a stun or poison, the progress is the share that is left.</summary>
public readonly record struct AffixEffect(AffixFlags Affix, float Progress = 1, Vector2? Location = null);
