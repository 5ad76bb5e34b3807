using Vantor.Combat.Masteries;

namespace Vantor.Combat.Events;

/// <summary>A spell came down somewhere. It is manual when the player cast it, not a pet or an earlier spell's echo.</summary>
public readonly record struct SpellEffect(SpellMastery Spell, Vector2 Location, bool IsManual);
