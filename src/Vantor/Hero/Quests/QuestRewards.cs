namespace Vantor.Hero.Quests;

/// <summary>What a quest pays when it is handed in, and the (negative) change of trophies when it is lost.</summary>
public sealed record QuestRewards(int Coins, int Xp, int WinTrophies, int LoseTrophies);
