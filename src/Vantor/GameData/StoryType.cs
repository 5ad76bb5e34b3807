namespace Vantor.GameData;

/// <summary>What kind of dialog a story is.</summary>
public enum StoryType
{
    Choice,
    Positive,
    Negative,

    /// <summary>Shown while the hero lacks the required items.</summary>
    ItemCheck,

    QuestStart,
    QuestEnd,

    /// <summary>Shown while enemies are left.</summary>
    EnemyCheck,

    /// <summary>Shown while the pet isn't rescued.</summary>
    PetCheck,
}
