/*
 * Fills the overlay for a bought item and waits for one of two buttons; only Equip changes the
 * hero, while keeping the item needs no action here.
 */
using Vantor.Audio;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>Shows an item that was just bought and offers to put it on.</summary>
public sealed partial class NewItemOverlay : Popup
{
    // The coins of the purchase are still ringing.
    protected override string? OpenSound => null;

    public Task DisplayAsync(CharacterData characterData, Item purchasedItem, CancellationToken token)
    {
        _cell.Configure(purchasedItem);
        _light.Colour = Theme.Of(purchasedItem.Rarity).WithAlpha(0.7f);
        _details.Configure(purchasedItem, compareWith: null, equipped: false);
        _refusal.Show(characterData, purchasedItem);
        // Reads the verdict that Show has just set, so the refusal has to be filled first.
        _equip.IsActive = !_refusal.IsActive;
        // Without Equip this is the sole answer, so it takes the go-on keys instead of the cancel
        // keys.
        _keep.Keys = _equip.IsActive ? Shortcuts.Cancel : Shortcuts.GoOn;
        _equip.Clicked = _ => Equip(characterData, purchasedItem);
        _sparks.Play();
        return Show(open => Frame.WhenAny(open, _equip.NextClick, _keep.NextClick), token);
    }

    void Equip(CharacterData hero, Item item)
    {
        hero.PutOn(item);
        _cell.DisplayEquippedParticles();
        VantorAudio.HandleAudioEvent("equip");
    }
}
