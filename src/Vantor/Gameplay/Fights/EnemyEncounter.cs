using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Hero;
using Vantor.Hero.Loot;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Fights;

/// <summary>A group of enemies, which stand below it. It wakes them, plays their fight and hands out their loot.</summary>
public sealed partial class EnemyEncounter : Component, IEncounter
{
    static readonly ILogger Logger = LogManager.GetLogger<EnemyEncounter>();

    int _enemyEncounterIndex = -1;

    public EnemyEncounter() => (Spoils, OpenHits) = (new(this), new(this));

    public enum Result { PlayerWon, PlayerLost, PlayerEscaped, Unresolved }

    /// <summary>Dead or alive. They are looked for once, so ask only when the run has put them there.</summary>
    public IReadOnlyList<EnemyController> Enemies => field ??= Object.FindAll<EnemyController>();

    /// <summary>The way through the level leads through this fight.</summary>
    public bool Mandatory { get; private set; }

    /// <summary>How far the ground burns after a fireball, in metres.</summary>
    public float EncounterRadius { get; set; }

    /// <summary>The group has died while the hero wasn't in the fight.</summary>
    public Action? OnEncounterResolvedWithoutPlayer { get; set; }

    internal IEnumerable<EnemyController> LivingEnemies => Enemies.Where(enemy => enemy.Health > 0);

    internal GroupFight? OngoingCombat { get; private set; }

    internal Spoils Spoils { get; }

    internal OpenHits OpenHits { get; }

    /// <summary>0 without a pet.</summary>
    public static int GetCurrentPetHealth(PetController? pet) => pet?.Health ?? 0;

    public void SetMandatory(bool isMandatory) => Mandatory = isMandatory;

    /// <summary>Which fight of the run this is, counted from 1.</summary>
    public void SetEnemyEncounterIndex(int index) => _enemyEncounterIndex = index;

    /// <summary>The whole fight, until the hero has won, fallen or got away.</summary>
    public async Task<Result> ResolveAsync(
        CharacterData hero, PlayerController avatar, PetController? pet, DungeonUI ui, LootGenerator loot, CancellationToken token)
    {
        Logger.LogDebug($"Resolving enemies: {Enemies.Count}");
        await WakeEnemies(avatar, token);
        pet.OrNull?.SetCombatMode(true, Position);

        var party = new Party(hero, avatar, pet.OrNull, ui, loot);
        Result result = await FightAsync(InitializeSimulation(party, oneShotSpellMode: false), party, token);
        if (result == Result.PlayerWon)
            await Frame.Delay(Tweakable.Instance.PostFightDelay, token);
        else if (result == Result.PlayerLost)   // He falls from the last blow, not before it.
            await Frame.Until(() => !OpenHits.IsInTheAir(avatar) && !Enemies.Any(OpenHits.IsInTheAir), token);
        return result;
    }

    protected override void OnDestroy() => CancelOngoingCombat();

    async Task WakeEnemies(PlayerController avatar, CancellationToken token)
    {
        bool isAnyWaking = false;
        foreach (EnemyController enemy in LivingEnemies)
            isAnyWaking |= enemy.TriggerSpawnIfNeeded();

        if (isAnyWaking || avatar.IsAttackAnimationInProgress)
            await Frame.Until(() => LivingEnemies.All(enemy => enemy.Idling()) && !avatar.IsAttackAnimationInProgress, token);

        foreach (EnemyController enemy in LivingEnemies)
            enemy.FinishSpawn();
    }

    /// <summary>Joins the fight that went on without the hero, or begins a new one with the health that the enemies have left.</summary>
    GroupFight InitializeSimulation(Party party, bool oneShotSpellMode)
    {
        CancelOngoingCombat();
        if (OngoingCombat is { } fight)
        {
            fight.Join(party, oneShotSpellMode);
            return fight;
        }

        OpenHits.LandAll();
        return OngoingCombat = new(this, party, oneShotSpellMode);
    }

    void FinishSimulation(GroupFight fight)
    {
        Logger.LogDebug($"Elapsed: {fight.Simulation.ElapsedTicks} ticks ({fight.Seconds:.#} seconds)");
        OngoingCombat = null;
    }

    void CalmEnemies()
    {
        foreach (EnemyController enemy in LivingEnemies)
            enemy.FinishFight();
    }

    void SendAnalyticsEvent(Result result, Party party, SimulationStats stats, int petInitialHealth, int petUsed)
    {
        KeyValuePair<string, int>[] group = [.. Enemies.CountBy(enemy => enemy.Definition.Id)];
        CharacterData hero = party.Hero;
        hero.Analytics.TrackEnemyEncounterResolved(
            hero, _enemyEncounterIndex, group, result, stats.InitialHealth, hero.Health, stats.InitialMana, hero.Mana,
            stats.FireballUsed, stats.LightningUsed, stats.HealUsed, stats.DamageTaken, stats.ActualDamageDealt, stats.RawDamageDealt,
            EnemyDifficultyRecord.OfGroup(group), petInitialHealth, party.PetHealth, petUsed);
    }
}
