namespace Vantor.Combat.Masteries;

/// <summary>A spell at the level to which the hero has learnt it.</summary>
public abstract record SpellMastery(string Name, int ManaCost);
