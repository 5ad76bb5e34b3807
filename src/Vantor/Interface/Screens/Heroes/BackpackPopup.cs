/*
 * Fills a popup with the hero's combat figures, pet, gate keys, tokens and loot, then shows it
 * until it is cancelled, closed or the backdrop is pressed. OpenAsync does all the filling before
 * it calls Show, so the content is a picture of the moment of opening and does not follow later
 * changes. Cells for tokens and loot are put in and none is taken out, so it expects a fresh popup
 * for each opening.
 */
using Vantor.Combat;
using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>Shows what the hero carries in this run, and how hard he and his pet hit. Nothing can be used from here.</summary>
public sealed partial class BackpackPopup : Popup
{
    // The HUD plays the backpack's own.
    protected override string? OpenSound => null;
    protected override string? CloseSound => null;

    /// <summary>
    /// Action and affix must match as a pair; a mixed or unknown pair gives an empty text. The
    /// attack range comes from the action for the tiger but from the affix for the dragon. Range(3,
    /// 5, "Attack") becomes "3-5" followed by the sprite.
    /// </summary>
    public static string GetPetCombatDescription(Pet pet) => (pet.Action, pet.Affix) switch
    {
        (TigerPetAction leap, TigerPetAffix haste) =>
            $"{With(leap.MaxHealth, "Health")}\n{Range(leap.MinDamage, leap.MaxDamage, "Attack")}\n"
            + With($"+{haste.AttackSpeedBonus}%", "AttackSpeed"),
        (DragonPetAction roar, DragonPetAffix fire) =>
            $"{With($"{roar.ActiveDuration}s", "Stun")}\n{Range(fire.MinDamage, fire.MaxDamage, "Attack")}",
        (PhoenixPetAction blaze, PhoenixPetAffix care) =>
            $"{With(blaze.ActiveDamage, "Attack")}\n{Range(care.MinHeal, care.MaxHeal, "AddHealth")}",
        _ => "",
    };

    /// <param name="collectedItems">What was picked up in this run, by id; the keys of gates are among it.</param>
    public Task OpenAsync(CharacterData characterData, IReadOnlyDictionary<string, int> collectedItems, CancellationToken ct)
    {
        characterData.MarkTutorialStepSeen(TutorialInstructionStep.Backpack);
        // The figures count the pet as alive, whatever has become of it in this run.
        CombatSpec spec = characterData.GetCombatSpec(isPetAlive: true);
        _attackSpeed.Text = $"Hits per second:\n{With($"{characterData.GetHitsPerSecond():0.00}", "AttackSpeed")}";
        _damage.Text = $"Damage per hit:\n{Range(spec.MinDamage, spec.MaxDamage, "Attack")}";
        ShowPet(characterData.Pet);
        _gateKeys.Refresh(collectedItems);
        // Reads which keys the refresh above has left active, so it has to come after it.
        _noKeys.IsActive = !_gateKeys.Children.Any(key => key.IsActive);
        ShowTokens(characterData);
        ShowLoot(characterData.CurrentDungeonStats);
        return Show(open => Frame.WhenAny(open, _window.Close.NextClick, Backdrop.Shade.NextPress), ct);
    }

    static string With(object value, string sprite) => value + RichText.Sprite(sprite);

    static string Range(int least, int most, string sprite) => With($"{least}-{most}", sprite);

    void ShowPet(Pet? pet)
    {
        (_pet.IsActive, _noPet.IsActive) = (pet is not null, pet is null);
        if (pet is null)
            return;
        _petCell.Configure(pet, shouldShowNotification: false, isEquipped: false);
        (_petName.Text, _petCombatDescription.Text) = (pet.Name, GetPetCombatDescription(pet));
    }

    void ShowTokens(CharacterData hero)
    {
        // The |= only ever turns this on: once tokens were held, the section stays unlocked in the
        // hero's data even when they are used up.
        hero.IsInventoryUnlocked |= hero.HasTokens;
        (_consumables.IsActive, _noConsumables.IsActive) = (hero.IsInventoryUnlocked, !hero.IsInventoryUnlocked);
        // Just these three kinds appear, in this order, while the inventory page goes through all
        // values of TokenKind.
        foreach (TokenKind kind in (TokenKind[])[TokenKind.Revive, TokenKind.DungeonEscape, TokenKind.SkillReroll])
            _consumables.Put(new NamedToken(kind)).Pill.Show(hero);
    }

    void ShowLoot(DungeonAttemptStats run)
    {
        _coins.Text = $"{RichText.Sprite("Coin")}{run.CoinsCollected}";
        foreach (Item item in run.LootItems)
            _loot.Cells.Put(new InventoryItemImage(CellSize)).ConfigureForUnidentifiedLoot(item);
        foreach (BookRecord book in run.LootBooks)
            _loot.Cells.Put(new BookShopItemImage(CellSize)).Configure(book);
        // Comes after both loops, because the shelf chooses between sockets and empty note by the
        // cells it holds now.
        _loot.Refresh();
    }
}
