using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Finds the container that the hero has come to, and counts what he sees for the first time.</summary>
/// <param name="containers">All that the level still holds. The first in range is met.</param>
sealed class ContainerSearch(List<EncounterContainer> containers, PlayerController avatar, CharacterData hero, Ways ways)
{
    readonly HashSet<IEncounter> _seen = [];

    /// <summary>Left alone until the hero has been out of its range.</summary>
    EncounterContainer? _resting;

    public EncounterContainer? FindInRange()
    {
        Vector3 here = avatar.Position;
        if (_resting.OrNull?.IsInAggroRange(here) == false)
            _resting = null;
        foreach (EncounterContainer container in containers)
        {
            if (!container.IsActive || !container.IsInAggroRange(here) || container == _resting || IsWalledOff(container, here))
                continue;
            if (container.Encounters is [IEncounter first, ..])
                CountAsSeen(first);
            if (!avatar.IsInvisible || !container.HoldsOnly<EnemyEncounter>())
                return container;
        }
        return null;
    }

    /// <summary>For a container at which the run has failed, so that it doesn't fail there again and again.</summary>
    public void RestTheOneInRange() => _resting = FindInRange();

    /// <summary>Waypoints wake from far enough to reach into the next room.</summary>
    bool IsWalledOff(EncounterContainer container, Vector3 here) =>
        container.Holds<TeleportWaypointEncounter>() && !ways.IsShort(here, container.Position);

    void CountAsSeen(IEncounter encounter)
    {
        ProgressEvent? sight = encounter switch
        {
            GateEncounter => ProgressEvent.DoorSeen,
            ResourceEncounter { Type: ResourceEncounterType.Fountain } => ProgressEvent.FountainSeen,
            AltarEncounter => ProgressEvent.AltarSeen,
            _ => null,
        };
        if (sight is { } seen && _seen.Add(encounter))
            hero.TrackProgress(seen, true);
    }
}
