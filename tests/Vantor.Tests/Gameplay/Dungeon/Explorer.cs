/*
 * Plays a dungeon to its end without knowing the level, as a person would, by pointer clicks and
 * key strikes. PlayToTheTown repeats a short cycle: Answer picks a key for whatever is open, and
 * if there is none and the hero is free, WalkOn chooses a goal and clicks towards it. The goal,
 * the path buffer and the memory of refused gates survive between cycles, so one explorer belongs
 * to one run. It stops when the town scene is current and fails if that takes too long.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Popups;

namespace Vantor.Tests.Gameplay.Dungeon;

/// <summary>A thorough player: by mouse and keys he visits what he can reach, the nearest first and the portal last.</summary>
sealed class Explorer(HeadlessGame game)
{
    const float ThinkingSeconds = 0.25f, ClickReach = 3;
    const int TriesAtAGate = 60;

    readonly WalkPath _path = new();

    /// <summary>Gates that didn't give way, each with the number of things that he carried then.</summary>
    readonly Dictionary<EncounterContainer, int> _refusedGates = [];

    /// <summary>
    /// Kept from one cycle to the next, so that he finishes a visit instead of turning round
    /// whenever something else becomes nearer.
    /// </summary>
    EncounterContainer? _goal;
    int _tries;

    DungeonUI Hud => game.World.Find<DungeonUI>(hiddenToo: true)!;

    Vector3 Place => game.World.Find<PlayerController>()!.Position;

    public void PlayToTheTown(float atMostSeconds)
    {
        for (double latest = Time.Elapsed + atMostSeconds; game.Scenes.Current.Name != DungeonMain.TownScene; game.Run(ThinkingSeconds))
        {
            Assert.True(Time.Elapsed < latest, $"He is stuck at {Place} on his way to {_goal} at {_goal?.Position}.");
            if (Answer() is { } key)
                game.Strike(key);
            else if (Hud.IsDungeonEscapeAllowed)
                WalkOn();
        }
    }

    bool Shows<T>() where T : class => game.World.Find<T>() != null;

    /// <summary>
    /// The order matters: a waiting press and the known popups come first, and the general test for
    /// a covered background comes after them, since it would answer Enter to each of them. The
    /// tries are reset only once nothing is open.
    /// </summary>
    Key? Answer()
    {
        if (game.Pointer.IsPressAwaited)
            return Key.Space;
        if (Shows<SkillCheckPopup>())
            return GateInReach() is { } gate ? TryGate(gate) : Key.Enter;
        if (Shows<AltarPopup>())
            return Key.Digit1;
        if (Shows<DungeonExitPortalPopup>())
            return Key.Enter;   // also in passing: if he declined, his shortest way would lead him into it again and again
        if (Shows<StoryPopup>())
            return Key.Escape;
        if (Shows<DungeonSummaryPopup>() || !game.Pointer.CanReach(Hud.Background))
            return Key.Enter;
        _tries = 0;
        return Hud.ActionButton.IsActive && _goal?.IsInAggroRange(Place) == true ? Key.E : null;
    }

    EncounterContainer? GateInReach() => game.World.FindAll<EncounterContainer>()
        .FirstOrDefault(container => container.Holds<GateEncounter>() && Vector3.Distance(container.Position, Place) < container.AggroRange + 0.5f);

    /// <summary>
    /// Tries 1 to 59 alternate between the two keys, beginning with Digit1. The 60th gives up and
    /// notes how many items he carried.
    /// </summary>
    Key TryGate(EncounterContainer gate)
    {
        if (++_tries < TriesAtAGate)
            return _tries % 2 == 1 ? Key.Digit1 : Key.Digit2;
        _refusedGates[gate] = Hud.CollectedItems.Count;
        return Key.Escape;
    }

    void WalkOn()
    {
        // The exit is reconsidered in each cycle, so anything that has become reachable in the
        // meantime still comes before it. False sorts before true, which puts the exit last.
        if (_goal is null || !IsWorthAVisit(_goal) || _goal.Holds<DungeonExitEncounter>())
        {
            _goal = game.World.FindAll<EncounterContainer>().Where(IsWorthAVisit)
                .Select(container => (Container: container, Way: WayTo(container)))
                .Where(visit => visit.Way != null)
                .OrderBy(visit => visit.Container.Holds<DungeonExitEncounter>()).ThenBy(visit => visit.Way)
                .FirstOrDefault().Container;
        }
        // This call is also needed for its side effect: the search above leaves the path of the
        // last container it tried in _path, and the click below needs the path to the goal.
        if (_goal is null || WayTo(_goal) is null)
            return;
        // Skips corners that he has practically reached; if none is further than 0.5 away, the
        // last point is used.
        Vector3 corner = _path.Points.FirstOrDefault(point => Vector3.Distance(point, Place) > 0.5f, _path.Points[^1]);
        game.ClickAt(game.Camera!.ToWindow(Place + (corner - Place).Flat().AtMost(ClickReach).Raised())!.Value);
    }

    /// <summary>
    /// The default of -1 equals no item count, so a gate that was never refused passes. One refused
    /// with 2 items is skipped until the count is something other than 2.
    /// </summary>
    bool IsWorthAVisit(EncounterContainer container) =>
        container.Encounters.Count > 0 && _refusedGates.GetValueOrDefault(container, -1) != Hud.CollectedItems.Count;

    /// <summary>In metres; null if no way leads into its range.</summary>
    float? WayTo(EncounterContainer container)
    {
        // The path may end short of the container, so its last point has to lie within range for
        // the way to count.
        game.World.Find<Ground>()!.Mesh.FindPath(Place, container.Position, _path);
        return _path.Points is [.., Vector3 end] && container.IsInAggroRange(end) ? _path.Length : null;
    }
}
