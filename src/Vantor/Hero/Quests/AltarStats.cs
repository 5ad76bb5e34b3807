namespace Vantor.Hero.Quests;

/// <summary>The two blessings that an altar offered, and the one that was chosen.</summary>
public readonly record struct AltarStats(string Option1, string Option2, string Selection);
