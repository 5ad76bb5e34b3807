namespace Vantor.Hero;

/// <summary>The points that a new player passes up to the first quest handed in. Saves hold each as the bit of its number.</summary>
public enum NewPlayerFunnelStep
{
    IntroScreen1,
    IntroScreen2,
    IntroScreen3,
    IntroScreen4,
    IntroComplete,
    AvatarSelected,
    CityEntered,
    QuestNPCEncounterFound,
    QuestNPCEncountered,
    QuestStarted,
    QuestMapOpened,
    DungeonStarted,
    EnemyEncounterResolved,
    ExitActivated,
    PortalInteracted,
    KeptExploring,
    DungeonFinished,
    ReturnedToCity,
    QuestCompleted,
}
