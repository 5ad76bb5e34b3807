/*
 * Offers the two blessings of _spec in a popup and applies the one chosen. ResolveAsync waits for
 * the choice, lets Bless change the hero or the run's buffs, records the choice and then starts
 * ShowGift without awaiting it, so the caller has its answer while the altar still flares.
 * FromSpec has to come first, as both the popup and the gifts on the stone read _spec.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>An altar with two blessings for the rest of the run. The hero may take one, now or later.</summary>
public sealed partial class AltarEncounter : Component, IEncounter
{
    const string Source = "Altar";

    AltarEncounterSpec _spec;

    public void FromSpec(AltarEncounterSpec spec) => _spec = spec;

    /// <summary>Returns whether a blessing was taken.</summary>
    public async Task<bool> ResolveAsync(CharacterData hero, PlayerController avatar, PetController? pet, CancellationToken token)
    {
        AltarPopup.Result choice = await Prefabs.Instance.AltarPopup.ShowAsync(dialog =>
            dialog.OpenAsync(_spec.LeftBlessingName, _spec.RightBlessingName, _spec.LeftValue, _spec.RightValie, token));
        // Nothing has been changed yet, so the altar can be resolved again later with both gifts
        // in place.
        if (choice == AltarPopup.Result.Close)
            return false;
        bool isLeft = choice == AltarPopup.Result.LeftBlessing;
        (string blessing, int amount) = isLeft ? (_spec.LeftBlessingName, _spec.LeftValue) : (_spec.RightBlessingName, _spec.RightValie);
        Bless(blessing, amount, hero, avatar, pet);
        hero.CurrentDungeonStats.AltarSelected(_spec.LeftBlessingName, _spec.RightBlessingName, blessing);
        hero.TrackProgress(ProgressEvent.AltarUsed, true);
        ShowGift(isLeft, LookOf(blessing).Colour);
        return true;
    }

    /// <summary>
    /// Health and mana go to the hero at once and are logged under Source, while the other two
    /// blessings only raise counters on the run.
    /// </summary>
    static void Bless(string blessing, int amount, CharacterData hero, PlayerController avatar, PetController? pet)
    {
        DungeonAttemptStats run = hero.CurrentDungeonStats;
        switch (blessing)
        {
            case "Health":
                pet.ShareHealing(amount);
                hero.AddHealth(amount);
                run.AddHealthSource(Source, amount);
                avatar.AnimateHealth(amount, false, displayZero: true);
                break;
            case "Mana":
                hero.AddMana(amount);
                run.AddManaSource(Source, amount);
                avatar.AnimateMana(amount, displayZero: true);
                break;
            case "Damage":
                // The total and the altars' share of it rise together: an amount of 10 adds 10 to
                // both.
                run.DamageBuff += amount;
                run.DamageBuffFromAltars += amount;
                avatar.AnimateDamageBuff(amount);
                break;
            case "AttackSpeed":
                run.AttackSpeedBuff += amount;
                run.AttackSpeedBuffFromAltars += amount;
                avatar.AnimateAttackSpeedBuff(amount);
                break;
        }
    }
}
