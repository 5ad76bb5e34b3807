namespace Vantor.Hero;

/// <summary>The lessons of the tutorial. Saves hold each as the bit of its number.</summary>
public enum TutorialInstructionStep
{
    QuestStart,
    Inventory,
    QuestEnd,
    Fountain,
    Mastery,
    Map,
    Heal,
    Pets,
    QuestGoal,
    Backpack,
}
