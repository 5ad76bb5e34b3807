using Vantor.Combat.Masteries;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Interface.Kit;

namespace Vantor.Bot.Runs;

/// <summary>Spells, the pet and the retreat, in a fight and before one.</summary>
sealed class Fighter(Player player, RunReport report)
{
    const Key Lightning = Key.Digit1, Fireball = Key.Digit2, Heal = Key.Digit3, Invisibility = Key.Digit4;
    const float PatienceSeconds = 60, CastSeconds = 0.5f;

    /// <summary>The chance, at each glance, that a spell comes to a careless player's mind.</summary>
    const double Whim = 0.05;

    readonly Headway _headway = new(player, PatienceSeconds);
    (EnemyEncounter Group, TimeSpan Start, int Health)? _fight;
    bool _hasCalledPet, _isRetreating, _hasRetreated;

    public bool IsFighting => player.Hud?.IsDungeonEscapeAllowed == false;
    public bool IsDesperate => player.HealthShare < player.Temper.RetreatsBelow && Hero.ReviveTokens == 0;

    CharacterData Hero => player.Hero;
    Hands Hands => player.Hands;
    EnemyEncounter? Foes => player.Hud!.SpellBook!.EnemyEncounterInRange.OrNull?.Encounters.OfType<EnemyEncounter>().FirstOrDefault();

    /// <summary>What a careful player keeps for healing.</summary>
    int Reserve => player.Temper.IsCareful && Hero.HealMastery > 0 ? HealRecord.MasteryFromCSV(Hero.HealMastery).ManaCost : 0;

    /// <summary>Plays a moment of the fight.</summary>
    public void Fight()
    {
        if (_fight is null && Foes is null)   // fire or the pet has finished them, while he lay dead or came back
        {
            Hands.Hold();
            Hands.WaitUntil(() => !IsFighting || Foes != null || player.Sees<Popup>(), "the end of a fight against nobody");
            return;
        }

        _fight ??= Begin();
        EnemyController[] enemies = Living(_fight.Value.Group);
        _headway.Expect(enemies.Sum(enemy => enemy.Health), () => $"The fight against {Describe(_fight.Value.Group)} doesn't go on.");
        Hands.Hold();
        if (enemies.Length > 0 && !_isRetreating && !TryHeal() && !TryRetreat() && !TryCallPet(enemies))
            TryAttack(enemies);
        Hands.Wait();
    }

    /// <summary>Tells how the last fight went, once it is over.</summary>
    public void NoteEnd()
    {
        if (_fight is not var (group, start, health) || (IsFighting && player.Hud!.IsActive && Foes == group))
            return;

        TimeSpan length = player.Diary.Played - start;
        (report.Fights, report.FightTime, _fight) = (report.Fights + 1, report.FightTime + length, null);
        string outcome = Living(group).Length == 0 ? "beats" : Hero.Health > 0 ? "runs from" : "falls to";
        player.Tell($"He {outcome} {Describe(group)} after {length.TotalSeconds:F0} s; his health goes from {health} to {Hero.Health}.");
    }

    /// <summary>Between fights he heals, and now and then opens the next one from afar or unseen. Returns whether he has cast.</summary>
    public bool TryPrepare()
    {
        if (player.Temper.IsCareful && TryHeal())
            return true;
        if (player.Hud!.SpellBook!.EnemyEncounterInRange.OrNull is not { } group || player.Dice.NextDouble() > Whim)
            return false;

        return (Hero.Mana >= 3 * Reserve && player.Avatar?.IsInvisible == false && player.Dice.Next(4) == 0 && TryCast(Invisibility))
            || TryAttack([.. group.Encounters.OfType<EnemyEncounter>().SelectMany(Living)], isOnHisMind: true);
    }

    static EnemyController[] Living(EnemyEncounter group) => [.. group.Enemies.Where(enemy => enemy.Health > 0)];

    static string Describe(EnemyEncounter group) =>
        string.Join(" and ", group.Enemies.CountBy(enemy => enemy.Definition.GroupId.Replace('_', ' ')).Select(kind => kind switch
        {
            (string name, 1) => $"one {name}",
            ("wolf", int count) => $"{count} wolves",
            (string name, int count) => $"{count} {name}s",
        }));

    (EnemyEncounter, TimeSpan, int) Begin()
    {
        _headway.Restart();
        _hasCalledPet = _isRetreating = false;
        return (Foes!, player.Diary.Played, Hero.Health);
    }

    bool TryHeal() => player.HealthShare < player.Temper.HealsBelow && TryCast(Heal);

    /// <summary>Once in a run: without a token for the way home he must come back to this fight anyway.</summary>
    bool TryRetreat()
    {
        _isRetreating = IsDesperate && !_hasRetreated && Hands.TryPress(Key.R);
        _hasRetreated |= _isRetreating;
        return _isRetreating;
    }

    /// <summary>Once in a fight: a second press would call a tiger back.</summary>
    bool TryCallPet(EnemyController[] enemies)
    {
        bool wants = player.Temper.IsCareful
            ? enemies.Length >= 2 || player.HealthShare < player.Temper.SeeksFightsAbove
            : player.Dice.NextDouble() < Whim;
        if (_hasCalledPet || !wants || !Hands.TryPress(Key.Q))
            return false;

        player.Tell($"He calls on his {Hero.Pet!.Name}.");
        return _hasCalledPet = true;
    }

    bool TryAttack(EnemyController[] enemies, bool isOnHisMind = false)
    {
        if (!player.Temper.IsCareful)
            return (isOnHisMind || player.Dice.NextDouble() < Whim) && TryCast(player.Dice.Next(2) == 0 ? Fireball : Lightning);

        bool wantsFire = enemies.Length >= 3 && Hero.FireballMastery > 0 && CanSpare(FireballRecord.MasteryFromCSV(Hero.FireballMastery).ManaCost);
        bool wantsBolt = Hero.LightningMastery > 0 && LightningRecord.MasteryFromCSV(Hero.LightningMastery) is var bolt
            && CanSpare(bolt.ManaCost) && enemies.Any(enemy => enemy.Health > 0.8f * bolt.Damage);
        return (wantsFire && TryCast(Fireball)) || (wantsBolt && TryCast(Lightning));
    }

    bool CanSpare(int mana) => Hero.Mana >= mana + Reserve;

    bool TryCast(Key key)
    {
        if (player.Game.Keyboard.ControlOf(key) is not RoundButton { IsReady: true } button)
            return false;

        int mana = Hero.Mana;
        Hands.Strike(key);
        Hands.Wait(CastSeconds);
        if (Hero.Mana >= mana)
            return false;

        player.Tell($"He casts {button.Name}.");
        report.Casts++;
        return true;
    }
}
