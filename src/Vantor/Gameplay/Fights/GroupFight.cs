using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Replay;
using Vantor.Gameplay.Enemies;

namespace Vantor.Gameplay.Fights;

/// <summary>
/// One simulation of a group, played in game time and shown on the views. It outlasts the hero's part in it:
/// he may leave, and come back while the enemies still burn.
/// </summary>
sealed partial class GroupFight
{
    public const int TicksPerSecond = 10;

    const float TickSeconds = 1f / TicksPerSecond;

    static readonly ILogger Logger = LogManager.GetLogger<Simulation>();

    readonly EnemyEncounter _encounter;
    readonly Dictionary<CombatEntity, EnemyController> _views = [];
    readonly float _floorHeight;
    Party _party;
    double _startTime = Time.Elapsed;

    public GroupFight(EnemyEncounter encounter, Party party, bool oneShotSpellMode)
    {
        (_encounter, _party, _floorHeight) = (encounter, party, party.Avatar.Position.Y);
        Stats = new(party.Hero.Health, party.Hero.Mana);
        CombatEntity[] monsters = [.. encounter.LivingEnemies.Select(CreateEnemy)];
        Hero = CreateHero();
        Simulation = new(TicksPerSecond, [Hero], monsters, oneShotSpellMode, new CorvaneRandomSpec(StaticRandom.Instance.Next()), Logger);
    }

    public Simulation Simulation { get; }

    public SimulationStats Stats { get; }

    public double Seconds => Time.Elapsed - _startTime;

    /// <summary>The fight catches up after a slow frame, and waits for game time when a thrown spell has run ahead of it.</summary>
    public bool IsTickDue => Simulation.ElapsedTicks < Seconds * TicksPerSecond;

    /// <summary>Brings the hero in anew. If nobody has played the fight for a while, that time is skipped and not made up for.</summary>
    public void Join(Party party, bool oneShotSpellMode)
    {
        _party = party;
        _startTime = Math.Max(_startTime, Time.Elapsed - Simulation.ElapsedTicks / (double)TicksPerSecond);
        Hero = CreateHero();
        Simulation.RemovePlayers();
        Simulation.SetPlayer([Hero], oneShotSpellMode);
    }

    /// <summary>False when the fight is over.</summary>
    public bool TryTick(TickArguments orders)
    {
        if (!Simulation.TryTick(orders))
            return false;

        RefreshEnemyStrip();
        return true;
    }

    void RefreshEnemyStrip() => _party.UI.EnemyInfo?.ForceRefresh(_party.Avatar, _party.Hero.CurrentDungeonQuest);

    Vector3 ToWorld(Vector2 place) => place.ToWorld(_floorHeight);
}
