using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;
using Vantor.Hero.Trades;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>The way out of a dungeon. It opens when the quest's task is done, and is a waypoint once the hero has been near.</summary>
public sealed class DungeonExitEncounter : Component, IEncounter, IProximityTriggeredComponent
{
    SceneObject? _enabledRoot;
    SceneObject? _waypointEffectRoot;
    Ways? _ways;

    public bool IsAvailable { get; private set; }

    public bool WaypointActivated { get; private set; }

    public float ProximityTriggerRadius => 7.5f;

    /// <summary>Not through a wall, or the map would send the hero past a locked gate.</summary>
    public bool Notices(Vector3 hero) => (_ways ??= new(Game.World.Find<Ground>()!)).IsShort(hero, Position);

    /// <param name="effect">Shown while the exit is open; null keeps what was set before.</param>
    /// <param name="waypointEffect">Shown once the hero has been near; null keeps what was set before.</param>
    public void FromSpec(DungeonExitEncounterSpec spec, SceneObject? effect, SceneObject? waypointEffect)
    {
        _enabledRoot = effect ?? _enabledRoot;
        _waypointEffectRoot = waypointEffect ?? _waypointEffectRoot;
        UpdateStatus(spec is { RequiredAmount: <= 0, RequireKillAllEnemies: false, RequireKillMonsterType: false });
    }

    public void UpdateStatus(bool isExitAvailable)
    {
        IsAvailable = isExitAvailable;
        _enabledRoot?.IsActive = isExitAvailable;
    }

    public void ActivateWaypoint()
    {
        WaypointActivated = true;
        _waypointEffectRoot?.IsActive = true;
    }

    public void OnEnter() => ActivateWaypoint();

    public void OnExit() { }

    /// <summary>Returns whether the player wants to leave.</summary>
    public Task<bool> ResolveExitPromptAsync(DungeonAttemptStats stats, QuestRecord? quest, CancellationToken token) =>
        Prefabs.Instance.DungeonExitPopup.ShowAsync(dialog => dialog.OpenAsync(stats, quest, token));

    /// <summary>Shows the summary of the run that was won here.</summary>
    public Task ResolveAsync(
        CharacterData hero, List<Item> lootedItems, List<BookRecord> lootedBooks, ItemBag items, QuestRecord? quest, CancellationToken token) =>
        Prefabs.Instance.DungeonSummaryPopup.ShowAsync(summary =>
            summary.OpenAsync(hero, lootedItems, lootedBooks, items, quest, success: true, token));
}
