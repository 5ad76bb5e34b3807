/*
 * Runs the fight frame by frame while the hero is in it, and settles what follows. FightAsync
 * calls PlayFrame until a result other than Unresolved comes back; PlayFrame plays the ticks that
 * are due through PlayTick. A win closes the simulation and gathers the loot. After a defeat or an
 * escape OngoingCombat stays set and the same GroupFight plays on without the hero, so that a
 * later engagement can join it.
 */
using Vantor.App;
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Combat.Replay;
using Vantor.Gameplay.Enemies;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Fights;

// The fight while the hero takes part.
partial class EnemyEncounter
{
    async Task<Result> FightAsync(GroupFight fight, Party party, CancellationToken token)
    {
        // Read before the first tick, because the report wants the pet's health from before the
        // fight.
        int petInitialHealth = party.PetHealth;
        party.Avatar.IsKinematic = true;
        using var controls = new FightControls(party, token);
        try
        {
            Result result;
            while ((result = PlayFrame(fight, party, controls)) == Result.Unresolved)
                await Frame.Next(token);

            // Reported first: the fight that goes on without the hero adds to the log and the figures.
            if (result != Result.PlayerEscaped)
                Report(result, fight, party, petInitialHealth, token);
            if (result == Result.PlayerWon)
                Celebrate(fight, party);
            else
                ContinueCombatWithoutPlayer(fight, party, token);
            return result;
        }
        finally
        {
            // A defeat or an escape has already called Leave, so it must bear a second call. The
            // steps below are left out when the run is cancelled.
            fight.Leave();
            if (!token.IsCancellationRequested)
            {
                party.Avatar.IsKinematic = false;
                CalmEnemies();
                fight.ReleasePet();
                controls.Hide();
            }
        }
    }

    static Result PlayFrame(GroupFight fight, Party party, FightControls controls)
    {
        fight.ArrangeFigures();
        controls.Update(fight.HasHeroFallen);
        // A retreat that has run out ends the fight before any tick still due in this frame.
        Result result = controls.Retreat.HasRunOut ? Result.PlayerEscaped : Result.Unresolved;
        // Several ticks may be due in one frame. Orders are taken afresh for each, so a tapped
        // spell goes to the first only.
        while (result == Result.Unresolved && fight.IsTickDue)
            result = PlayTick(fight, party, controls.TakeOrders(fight.HasHeroFallen));
        return result;
    }

    static Result PlayTick(GroupFight fight, Party party, TickArguments orders)
    {
        if (orders.SpellMastery is { } spell)
            party.Hero.CurrentDungeonStats.AddInCombatSpell(spell.Name);
        if (orders.IsEscaping)
            party.Avatar.SetWalkingAnimationSpeed(0);
        // Vanishing ends the engagement before TryTick, so the simulation never gets this spell
        // and TryVanish has to take the mana itself. If it fails, the order goes on into the tick.
        if (orders.SpellMastery is InvisibilityMastery invisibility && TryVanish(invisibility, party))
            return Result.PlayerEscaped;
        if (orders.SpellMastery is HealMastery heal)
            fight.HealRestingPet(heal);

        bool goesOn = fight.TryTick(orders);
        // Death is asked first: it counts as a defeat even when the tick also ended the fight.
        return fight.Simulation.IsPlayerDead ? Result.PlayerLost : goesOn ? Result.Unresolved : Result.PlayerWon;
    }

    static bool TryVanish(InvisibilityMastery spell, Party party)
    {
        int cost = SimulationDebugOptions.Instance.ManaCostOf(spell);
        // Mana equal to the cost is enough: with a cost of 30, 30 will do and 29 won't.
        if (party.Hero.Mana < cost)
            return false;

        party.Avatar.AnimateMana(party.Hero.AddMana(-cost), displayZero: true);
        party.Avatar.SetInvisibleRemainingTime(spell.Duration);
        party.Hero.TrackProgress(ProgressEvent.Invisibility, success: true);
        return true;
    }

    void Report(Result result, GroupFight fight, Party party, int petInitialHealth, CancellationToken token)
    {
        SimulationStateCollector log = fight.Simulation.StateCollector;
        // The ticks are copied because the log may grow while the call, which isn't awaited, is
        // under way.
        Main.Instance.LogicService.EncounterResolve(new(log.InitialArguments, [.. log.Ticks]), token).Drop(this);
        SendAnalyticsEvent(result, party, fight.Stats, petInitialHealth, fight.Stats.PetUsed);
    }

    void Celebrate(GroupFight fight, Party party)
    {
        FinishSimulation(fight);
        if (party.Hero.Health < 1)
            party.Hero.AddHealth(1);   // His tiger has won it for him, and he gets up again.
        party.Hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.EnemyEncounterResolved);
        Spoils.Gather(party);
    }

    void ContinueCombatWithoutPlayer(GroupFight fight, Party party, CancellationToken token)
    {
        // Must come before FightNoPlayerAsync, which plays the ticks already due before it first
        // waits.
        fight.Leave();
        FightNoPlayerAsync(fight, party, token).Drop(this);
        foreach (EnemyController enemy in Enemies)
            enemy.SetWalkingAnimationSpeed(0);
    }
}
