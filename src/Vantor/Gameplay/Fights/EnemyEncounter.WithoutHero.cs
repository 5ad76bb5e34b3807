using Vantor.Combat.Masteries;
using Vantor.Combat.Replay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Enemies;
using Vantor.Hero;
using Vantor.Hero.Loot;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Fights;

// The fight after the hero has left it, or when he only threw a spell from afar: burns and late lightning may still kill.
partial class EnemyEncounter
{
    CancellationTokenSource? _noPlayerCombatCts;

    /// <summary>Thrown from afar and waiting for its tick. If the hero steps into the fight before that, it is cast there.</summary>
    SpellMastery? _thrownSpell;

    /// <summary>Casts a spell at the group from outside, without waking it. Ends when the spell has done all its harm.</summary>
    public Task ResolveOutOfCombatSpellAsync(
        SpellMastery spell, CharacterData hero, PlayerController avatar, PetController? pet, DungeonUI ui, LootGenerator loot,
        CancellationToken token)
    {
        var party = new Party(hero, avatar, pet.OrNull, ui, loot);
        _thrownSpell = spell;
        return FightNoPlayerAsync(InitializeSimulation(party, oneShotSpellMode: true), party, new(IsEscaping: false, spell, null), token);
    }

    /// <summary>Halts the fight without the hero where it stands. The next engagement or spell takes it up again.</summary>
    public void CancelOngoingCombat()
    {
        _noPlayerCombatCts?.Cancel();
        _noPlayerCombatCts?.Dispose();
        _noPlayerCombatCts = null;
    }

    async Task FightNoPlayerAsync(GroupFight fight, Party party, TickArguments firstOrders, CancellationToken runToken)
    {
        _noPlayerCombatCts = CancellationTokenSource.CreateLinkedTokenSource(runToken);
        CancellationToken token = _noPlayerCombatCts.Token;
        try
        {
            await PlayOut(fight, firstOrders, token);
            ConcludeWithoutPlayer(fight, party);
        }
        finally
        {
            if (!token.IsCancellationRequested)
                CalmEnemies();
        }
    }

    async Task PlayOut(GroupFight fight, TickArguments orders, CancellationToken token)
    {
        while (true)
        {
            token.ThrowIfCancellationRequested();
            for (; fight.IsTickDue; orders = TickArguments.None)
            {
                _thrownSpell = null;
                if (!fight.TryTick(orders))
                    return;
            }
            await Frame.Next(token);
        }
    }

    void ConcludeWithoutPlayer(GroupFight fight, Party party)
    {
        FinishSimulation(fight);
        bool isWipedOut = fight.Simulation.IsAllMonstersDead;
        if (isWipedOut)
        {
            Spoils.Gather(party);
            OnEncounterResolvedWithoutPlayer?.Invoke();
        }
        foreach (EnemyController survivor in LivingEnemies)
            survivor.IsHomeward = true;   // A fight starts in their ring, wherever they stand.
        SendAnalyticsEvent(isWipedOut ? Result.PlayerWon : Result.PlayerEscaped, party, fight.Stats, party.PetHealth, petUsed: 0);
    }
}
