using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;

namespace Vantor.Bot.Runs;

/// <summary>Where to go next: the nearest thing that is worth a visit, and the exit last.</summary>
sealed class Route(Player player)
{
    /// <summary>What he has turned away from, with how things stood then. A key or a finished task is a reason to come back.</summary>
    readonly Dictionary<EncounterContainer, (int Keys, bool IsTaskDone)> _left = [];

    public EncounterContainer? Goal { get; private set; }

    /// <summary>What would only ask him again.</summary>
    public IEnumerable<EncounterContainer> Shunned =>
        Places.Where(place => place.Holds<DungeonExitEncounter>() || (place.Encounters.Count > 0 && _left.ContainsKey(place) && !IsOpen(place)));

    (int Keys, bool IsTaskDone) Situation => (player.Hud!.CollectedItems.Count, player.Hero.CurrentDungeonStats.TaskCompleted);
    Found<EncounterContainer> Places => player.Game.World.FindAll<EncounterContainer>();

    /// <summary>The nearest that holds such an encounter: the one that a dialog is about.</summary>
    public EncounterContainer Nearest<T>() where T : IEncounter =>
        Places.Where(place => place.Holds<T>()).MinBy(place => Vector3.Distance(place.Position, player.Place) - place.AggroRange)!;

    public void Leave(EncounterContainer place) => _left[place] = Situation;

    /// <summary>Returns whether there is a new goal.</summary>
    public bool Update()
    {
        if (Goal != null && IsOpen(Goal))
            return false;

        Goal = Places.Where(IsOpen)
            .Select(place => (Place: place, Rank: RankOf(place), Distance: Vector3.Distance(place.Position, player.Place)))
            .GroupBy(visit => visit.Rank, visit => (visit.Place, visit.Distance)).OrderBy(rank => rank.Key)
            .Select(NearestOnFoot).FirstOrDefault(place => place != null);
        return Goal != null;
    }

    bool IsOpen(EncounterContainer place)
    {
        if (place.Encounters.OfType<DungeonExitEncounter>().FirstOrDefault() is { } exit)
            return exit.IsAvailable;
        return place.Encounters.Count > 0 && (!_left.TryGetValue(place, out var then) || then != Situation);
    }

    /// <summary>A weak hero prefers an open exit to a fight.</summary>
    int RankOf(EncounterContainer place) =>
        place.Holds<DungeonExitEncounter>() ? 1 : place.Holds<EnemyEncounter>() && player.HealthShare < player.Temper.SeeksFightsAbove ? 2 : 0;

    EncounterContainer? NearestOnFoot(IEnumerable<(EncounterContainer Place, float Distance)> visits)
    {
        (EncounterContainer? Place, float Way) best = (null, float.MaxValue);
        foreach ((EncounterContainer place, float distance) in visits.OrderBy(visit => visit.Distance))
        {
            if (distance < best.Way && player.Legs.WayTo(place) is { } way && way < best.Way)
                best = (place, way);
        }

        return best.Place;
    }
}
