using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Combat.Replay;

namespace Vantor.Combat;

/// <summary>
/// One fight, tick by tick: records in, replay log out. The same seed and orders give the same ticks on every machine.
/// A side's array is replaced, never edited, so listeners may change the sides in the middle of a tick.
/// </summary>
public sealed class Simulation
{
    readonly int _ticksPerSecond;
    readonly ICorvaneRandom _random;
    readonly ILogger? _logger;
    readonly bool _isTraced;
    readonly List<Tracker> _trackers = [];
    CombatEntity[] _players;
    CombatEntity[] _monsters;
    bool _oneShotSpellMode;

    /// <param name="oneShotSpellMode">The players act in the next tick only, and then leave.</param>
    public Simulation(
        int ticksPerSecond, CombatEntity[] players, CombatEntity[] monsters, bool oneShotSpellMode, ICorvaneRandomSpec randomSpec,
        ILogger? logger = null)
    {
        StateCollector = new(new(ticksPerSecond, SpecsOf(players), SpecsOf(monsters), oneShotSpellMode, randomSpec));
        (_ticksPerSecond, _players, _monsters, _oneShotSpellMode) = (ticksPerSecond, players, monsters, oneShotSpellMode);
        (_logger, _isTraced) = (logger, logger?.IsEnabled(CorvaneCore.Logging.LogLevel.Debug) == true);
        _random = randomSpec.CreateRandom();
        foreach (CombatEntity fighter in players.Concat(monsters))
        {
            fighter.InitializeAttackCooldown(ticksPerSecond);
            fighter.InitializePetAffixCooldown(ticksPerSecond);
            fighter.AddTrackerCallback = AddTracker;
        }
    }

    public SimulationStateCollector StateCollector { get; }

    /// <summary>Counts only the ticks in which something happened.</summary>
    public int ElapsedTicks { get; set; }

    public Fp32 ElapsedSeconds => Fp32.FromInt(ElapsedTicks) / _ticksPerSecond;

    /// <summary>Nobody on the players' side is alive, or nobody is there.</summary>
    public bool IsPlayerDead => !Array.Exists(_players, IsAlive);

    public bool IsAllMonstersDead => !Array.Exists(_monsters, IsAlive);

    /// <summary>Advances the fight by one tick. False when nothing happened any more: the fight is over, and the tick isn't recorded.</summary>
    public bool TryTick(TickArguments orders)
    {
        bool anythingHappened = TickTrackers();
        anythingHappened |= TickSide("Player", _players, _monsters, orders);
        if (_oneShotSpellMode)
        {
            RemovePlayers();
            _oneShotSpellMode = false;
        }
        anythingHappened |= TickSide("Enemy", _monsters, _players, TickArguments.None);
        _players = Settle(_players);
        _monsters = Settle(_monsters);

        if (anythingHappened)
            StateCollector.AddTick(++ElapsedTicks, orders, new(StatesOf(_players), StatesOf(_monsters)));
        return anythingHappened;
    }

    /// <summary>Brings the hero into a fight that went on without him. He has no cooldowns and isn't in the log's start data.</summary>
    public void SetPlayer(CombatEntity[] players, bool oneShotSpellMode)
    {
        foreach (CombatEntity player in players)
            player.AddTrackerCallback = AddTracker;
        if (_players.Length == 0)
            _players = players;
        _oneShotSpellMode = oneShotSpellMode;
    }

    /// <summary>It is first counted down in the next tick.</summary>
    public void AddTracker(Tracker tracker) => _trackers.Add(tracker);

    public void AddPlayer(CombatEntity entity, bool shouldResetEnemyTargets)
    {
        _players = [.. _players, entity];
        if (shouldResetEnemyTargets)
            Array.ForEach(_monsters, monster => monster.ResetTarget());
    }

    public void RemovePlayer(CombatEntity entity) => _players = [.. _players.Where(player => player != entity)];

    public void RemovePlayers() => _players = [];

    bool TickTrackers()
    {
        for (int i = 0; i < _trackers.Count; i++)
        {
            if (!_trackers[i].TryTick(_players, _monsters))
                _trackers.RemoveAt(i--);
        }
        return _trackers.Count > 0;
    }

    bool TickSide(string name, CombatEntity[] side, CombatEntity[] enemies, TickArguments orders)
    {
        bool anyoneActed = false;
        for (int i = 0; i < side.Length; i++)
        {
            using IDisposable? scope = _isTraced ? _logger!.BeginScope($"Tick #{ElapsedTicks} - {name}#{i}") : null;   // else nobody would read it
            TickArguments heard = i == 0 ? orders : orders.ForCompanion();
            anyoneActed |= side[i].TryTick(new(heard, _oneShotSpellMode, _ticksPerSecond, enemies, _random, _logger));
        }
        return anyoneActed;
    }

    /// <summary>Lets everybody take their steps, and returns those who live.</summary>
    static CombatEntity[] Settle(CombatEntity[] side)
    {
        foreach (CombatEntity fighter in side)
            fighter.Sync();
        return Array.TrueForAll(side, IsAlive) ? side : Array.FindAll(side, IsAlive);
    }

    static bool IsAlive(CombatEntity fighter) => fighter.IsAlive;

    static CombatEntitySpec[] SpecsOf(CombatEntity[] side) => Array.ConvertAll(side, fighter => fighter.Spec);

    static CombatEntityState[] StatesOf(CombatEntity[] side) => Array.ConvertAll(side, fighter => fighter.GetDebugState());
}
