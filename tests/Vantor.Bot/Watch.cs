/*
 * Checks the rules of the game by comparing snapshots of successive looks. Look has Describe make
 * a Moment, compares it with the last one for pauses, purse and spells, and then keeps it for the
 * next look. The fighters are checked within the present frame alone, against the hero's own
 * values. A broken rule ends in Require, which throws what player.Stuck returns.
 */
using Vantor.Bot.Lives;
using Vantor.Combat;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Fishing;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Kit;

namespace Vantor.Bot;

/// <summary>Looks at the game after every frame, and stops the player as soon as something doesn't hold that always must.</summary>
sealed class Watch(Player player)
{
    static readonly ProgressEvent[] Spells = [ProgressEvent.Fireball, ProgressEvent.Lightning, ProgressEvent.Heal, ProgressEvent.Invisibility];

    /// <summary>
    /// Null before the first look and after one that found no avatar, no HUD or no initialised
    /// state; the next look then has nothing to compare with.
    /// </summary>
    Moment? _last;

    CharacterData Hero => player.Hero;

    public void Look()
    {
        Moment? now = PlayerState.IsInitialised && player is { Avatar: not null, Hud: { } hud } ? Describe(hud) : null;
        // Only moments under the same HUD are compared. As a moment always has a HUD, equality
        // with a non-null now also means that _last isn't null.
        if (now?.Hud == _last?.Hud && now != null)
        {
            CheckPause(_last!, now);
            if (now.Purse != _last!.Purse)
                CheckPurse(_last, now);
            // Compares increases, not totals: if the counted spells go from 2 to 3 while the casts
            // stay at 5, then 1 <= 0 fails. Both counts belong to one run's stats, hence the
            // condition.
            if (now.Run == _last.Run)
                Require(now.SpellsCounted - _last.SpellsCounted <= now.SpellsCast - _last.SpellsCast, "A spell is counted that was never cast.");
        }

        if (now is { Run: not null, Hud.SpellBook: not null })
            CheckFighters(now.Hud);
        _last = now;
    }

    Moment Describe(DungeonUI hud)
    {
        // The stats are read in the town too; whether there is a run is decided by
        // CurrentDungeonQuest alone.
        DungeonAttemptStats run = Hero.CurrentDungeonStats;
        int popups = player.Game.World.FindAll<Popup>().Count(popup => popup is not MapUI);   // the map may open together with the settings
        return new(
            hud, player.Game.Time.IsPaused, !hud.IsDungeonEscapeAllowed, popups, Purse.OfTheHero(),
            Hero.CurrentDungeonQuest is null ? null : run, run.OutCombatSpellsUsed.Values.Sum(), Spells.Sum(run.GetSucceededCount));
    }

    void CheckPause(Moment last, Moment now)
    {
        if (!now.IsPaused)
            return;
        // During a pause one popup may open where there was none, but no second: from 0 to 1
        // passes, from 0 to 2 or from 2 to 3 fails. The fighting state may not change at all.
        bool isSame = now.IsFighting == last.IsFighting && now.Popups <= Math.Max(1, last.Popups);
        Require(!last.IsPaused || isSame, "Something has begun while the world stands still.");
        bool isEscapeForSale = player.Find<SettingsPopup>()?.Control("Escape") is { CanInteract: true };
        Require(!now.IsFighting || !isEscapeForSale, "The settings offer an escape from a fight.");
    }

    /// <summary>A run pays at its end, all or nothing. In the town nothing is paid for nothing, and each trade is saved at once.</summary>
    void CheckPurse(Moment last, Moment now)
    {
        // The earlier moment decides which rule applies, so a change in the very frame in which a
        // run begins is still judged as a trade in the town.
        if (last.Run is null)
        {
            // Coins may fall only if Goods rises in the same step.
            Require(now.Purse.Coins >= last.Purse.Coins || now.Purse.Goods > last.Purse.Goods, "He has paid for nothing.");
            if (player.Game.DataFolder != null && !player.Sees<FishingPopup>())
                Require(Belongings.MissingFromTheSave(player.Game) is [], "A trade isn't saved.");
        }
        else if (now.Run is null)
        {
            (int, int) gain = (now.Purse.Coins - last.Purse.Coins, now.Purse.Items - last.Purse.Items);
            // Measured by the stats in the last moment, since the present one has no run. With 30
            // coins and 2 items collected, (30, 2) and (0, 0) pass, but (30, 0) fails.
            Require(gain == (0, 0) || gain == (last.Run.CoinsCollected, last.Run.LootItemCount), $"The run has paid {gain}.");
        }
        else
        {
            // During a run the purse may change only in what WithoutUse leaves out; escape tokens
            // may become fewer only outside a fight.
            Require(now.Purse.WithoutUse == last.Purse.WithoutUse, "The run has paid before its end.");
            Require(now.Purse.Tokens.Escape >= last.Purse.Tokens.Escape || !now.IsFighting, "He has paid his way out of a fight.");
        }
    }

    void CheckFighters(DungeonUI hud)
    {
        RequireSame((hud.Health, hud.Mana), (Hero.Health, Hero.Mana), "The bars show another health and mana than the hero's");
        foreach (EnemyEncounter group in player.Game.World.FindAll<EnemyEncounter>())
        {
            // Groups without a fight are passed over, and so are fights in which the player is
            // already dead.
            if (group.OngoingCombat is not { Simulation.IsPlayerDead: false, Hero: var fighter } fight)
                continue;
            CombatSpec powers = fighter.Spec.CombatSpec, real = Hero.GetCombatSpec(isPetAlive: true);
            RequireSame((fighter.Health, fighter.Mana), (Hero.Health, Hero.Mana), "He fights with another health and mana than his");
            RequireSame((powers.MaxDamage, powers.AttackSpeedBonus), (real.MaxDamage, real.AttackSpeedBonus), "He fights without a buff");
            // The var pattern always matches and only names the controller found; First throws if
            // none carries the hero's pet.
            if (fight.Tiger is { } tiger && player.Game.World.FindAll<PetController>().First(pet => pet.Pet == Hero.Pet) is var pet)
                RequireSame(tiger.Health, pet.Health, "The tiger fights with another health than its own");
        }
    }

    void Require(bool holds, string otherwise)
    {
        if (!holds)
            throw player.Stuck(otherwise);
    }

    /// <summary>
    /// Compares with default equality and no tolerance; a tuple is equal only if each of its
    /// elements is.
    /// </summary>
    void RequireSame<T>(T shown, T real, string otherwise) =>
        Require(EqualityComparer<T>.Default.Equals(shown, real), $"{otherwise}: {shown} in place of {real}.");

    /// <param name="Run">Null in the town.</param>
    sealed record Moment(
        DungeonUI Hud, bool IsPaused, bool IsFighting, int Popups, Purse Purse, DungeonAttemptStats? Run, int SpellsCounted, int SpellsCast);
}
