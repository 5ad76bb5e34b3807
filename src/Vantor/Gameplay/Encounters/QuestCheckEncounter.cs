using Vantor.Hero;

namespace Vantor.Gameplay.Encounters;

/// <summary>Bars the way until the hero has completed a quest.</summary>
public sealed class QuestCheckEncounter : PassageCheck
{
    public string QuestName { get; set; } = "";

    public bool PlayerHasCompletedQuest(CharacterData hero) => hero.HasCompletedQuest(QuestName);

    public override bool IsPassedBy(CharacterData hero) => PlayerHasCompletedQuest(hero);
}
