namespace Vantor.Hero.Quests;

/// <summary>A live challenge as the save holds it: the trophies that unlock it, and how far it is.</summary>
public sealed record ProgressTrackerState(int identifier, int progress);
