namespace Vantor.Gameplay.Props;

/// <summary>Marks the place where a quest is played.</summary>
public sealed class QuestLocation : Component;
