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

    /// <summary>
    /// The hero, or his tiger for him, stands in a fight. It owns his health, mana and buffs until it ends:
    /// a fighter hears of no change from outside, or the replay wouldn't be true.
    /// </summary>
    static bool IsHeroFighting =>
        Game.Current.World.FindAll<EnemyEncounter>().Any(group => group.OngoingCombat is { Simulation.IsPlayerDead: false });

    /// <summary>Casts a spell at the group from outside, without waking it. Ends when the spell has done all its harm.</summary>
    public async Task ResolveOutOfCombatSpellAsync(
        SpellMastery spell, CharacterData hero, PlayerController avatar, PetController? pet, DungeonUI ui, LootGenerator loot,
        CancellationToken token)
    {
        var party = new Party(hero, avatar, pet.OrNull, ui, loot);
        GroupFight fight = InitializeSimulation(party, oneShotSpellMode: true);
        fight.TryTick(new(IsEscaping: false, spell, null));   // Ahead of its time, so that whatever is cast next finds this paid for.
        await FightNoPlayerAsync(fight, party, token);
    }

    /// <summary>Halts the fight without the hero where it stands. The next engagement or spell takes it up again.</summary>
    public void CancelOngoingCombat()
    {
        _noPlayerCombatCts?.Cancel();
        _noPlayerCombatCts?.Dispose();
        _noPlayerCombatCts = null;
    }

    async Task FightNoPlayerAsync(GroupFight fight, Party party, CancellationToken runToken)
    {
        _noPlayerCombatCts = CancellationTokenSource.CreateLinkedTokenSource(runToken);
        CancellationToken token = _noPlayerCombatCts.Token;
        try
        {
            await PlayOut(fight, token);
            await ConcludeWithoutPlayer(fight, party, token);
        }
        finally
        {
            if (!token.IsCancellationRequested)
                CalmEnemies();
        }
    }

    static async Task PlayOut(GroupFight fight, CancellationToken token)
    {
        while (true)
        {
            token.ThrowIfCancellationRequested();
            while (fight.IsTickDue)
            {
                if (!fight.TryTick(TickArguments.None))
                    return;
            }
            await Frame.Next(token);
        }
    }

    async Task ConcludeWithoutPlayer(GroupFight fight, Party party, CancellationToken token)
    {
        FinishSimulation(fight);
        bool isWipedOut = fight.Simulation.IsAllMonstersDead;
        if (isWipedOut)
        {
            OnEncounterResolvedWithoutPlayer?.Invoke();
            while (IsHeroFighting)
                await Frame.Next(token);
            Spoils.Gather(party);
        }
        foreach (EnemyController survivor in LivingEnemies)
            survivor.IsHomeward = true;   // A fight starts in their ring, wherever they stand.
        SendAnalyticsEvent(isWipedOut ? Result.PlayerWon : Result.PlayerEscaped, party, fight.Stats, party.PetHealth, petUsed: 0);
    }
}
