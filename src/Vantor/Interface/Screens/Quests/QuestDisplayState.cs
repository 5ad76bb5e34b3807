namespace Vantor.Interface.Screens.Quests;

/// <summary>Where the hero stands with a quest, as far as its row is concerned.</summary>
public enum QuestDisplayState { Completed, ReadyToComplete, Available, Accepted, New, Locked }
