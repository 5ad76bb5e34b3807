/*
 * Turns gains, losses and loot into effects that the hero's EffectContainer draws over him or at a
 * given place. The public methods choose icon, colour and text, and GetDelayForNextDeferredEffect
 * gives each its wait, with TextSpacing for texts and gains and CardSpacing for cards. Loot goes
 * through AnimateDrop, which hands most kinds on to these same methods. Without a container the
 * calls made here draw nothing, and as ?. skips the arguments too, they ask for no delay.
 */
using Vantor.Audio;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;
using Vantor.Hero.Loot;

namespace Vantor.Gameplay.Avatars;

/// <summary>The texts, numbers and cards that rise over him, one after the other.</summary>
partial class PlayerController
{
    /// <summary>The least seconds between a card and what came before it.</summary>
    const float CardSpacing = 0.5f;

    public void AnimateStatusText(string message, Colour color, float delay = 0) =>
        EffectContainer.OrNull?.DisplayText(DamageRoot, message, color, GetDelayForNextDeferredEffect(TextSpacing, delay), offsetDistance: 0);

    public void AnimateHealth(
        int delta, bool isDamage, bool fromBattle = false, Template<Effect>? hitFx = null, Vector3 hitFxOffset = default, bool displayZero = false)
    {
        // A change of zero is dropped before it can take a delay or make a sound. With displayZero
        // it goes on, so that zero damage also cries out.
        if (delta == 0 && !displayZero)
            return;
        float delay = ShowHealthChange(delta, isDamage, fromBattle, hitFx, hitFxOffset);
        // ShowHealthChange returns the delay it used, and the cry waits just as long, so that it
        // is heard with its own number when several are queued.
        if (isDamage)
            Run(token => CryOut(delay, token));
    }

    public void AnimateMana(int delta, bool displayZero = false)
    {
        if (delta != 0 || displayZero)
            ShowGain(EffectIcon.Mana, Looks.ManaColor, delta);
    }

    public void AnimateCoins(int delta, bool displayZero = false)
    {
        if (delta != 0 || displayZero)
            ShowGain(EffectIcon.Coins, Looks.CoinColor, delta);
    }

    /// <summary>
    /// Unlike mana and coins, a buff of zero is shown too.
    /// </summary>
    public void AnimateDamageBuff(int delta) => ShowGain(EffectIcon.DamageBuff, Looks.DamageBuffColor, delta);

    public void AnimateAttackSpeedBuff(int delta) => ShowGain(EffectIcon.AttackSpeedBuff, Looks.AttackSpeedBuffColor, delta, isPercent: true);

    public void AnimateLootReceived(IEnumerable<LootDrop> lootDrops)
    {
        // Each drop asks for its delay in turn, so they follow the order of the list. A drop of
        // unknown type throws and ends the loop, when those before it are already under way.
        foreach (LootDrop drop in lootDrops)
            AnimateDrop(drop);
    }

    public void AnimateReceived(Vector3 position, string text, Rarity rarity, string? sprite, bool shouldStayOnScreen) =>
        EffectContainer.OrNull?.DisplayItemReceived(position, text, rarity, sprite, NextCardDelay(), shouldStayOnScreen);

    public void AnimateItemReceived(DungeonItemRecord item, bool shouldStayOnScreen) =>
        EffectContainer.OrNull?.DisplayItemReceived(DamageRoot.Position, item.Name, item.LoadSprite(), NextCardDelay(), shouldStayOnScreen);

    public void AnimateNegativeReceived(Vector3 position, string text, string? sprite, bool shouldStayOnScreen) =>
        EffectContainer.OrNull?.DisplayNegativeItemReceived(position, text, sprite, NextCardDelay(), shouldStayOnScreen);

    /// <param name="position">Where a poisoned first strike lands.</param>
    public void DisplayAffixEffect(AffixFlags affix, Vector3? position = null)
    {
        if (affix.HasFlag(AffixFlags.Dodge))
            ShowDodge();
        // The flag alone spawns nothing, since poison needs a place. Both flags may be set, and
        // then both effects show.
        if (affix.HasFlag(AffixFlags.FirstStrikePoison) && position is { } place)
            Object.Spawn(Effects.Poison, place);
    }

    void AnimateDrop(LootDrop drop)
    {
        switch (drop)
        {
            case LootDropHealth potion:
                // A potion that restores 0 still shows its number, whereas a pile of 0 coins shows
                // nothing.
                AnimateHealth(potion.Health, isDamage: false, displayZero: true);
                break;
            case LootDropMana potion:
                AnimateMana(potion.Mana, displayZero: true);
                break;
            case LootDropItem found:
                EffectContainer.OrNull?.DisplayLootReceived(DamageRoot.Position, found.Item, NextCardDelay(), shouldStayOnScreen: false);
                break;
            case LootDropCoins pile:
                AnimateCoins(pile.Coins);
                break;
            case LootDropBook found:
                AnimateReceived(DamageRoot.Position, found.Book.ShopName, Rarity.Common, PlayerTweakable.Instance.BookIconSprite, false);
                break;
            case LootDropDamageBuff buff:
                AnimateDamageBuff(buff.Damage);
                break;
            case LootDropAttackSpeedBuff buff:
                AnimateAttackSpeedBuff(buff.AttackSpeed);
                break;
            // A new kind of loot needs its own case above, or receiving it throws here.
            default:
                throw new NotImplementedException($"Loot type not implemented! {drop.GetType().Name}");
        }
    }

    float NextCardDelay() => GetDelayForNextDeferredEffect(CardSpacing, 0);

    void ShowGain(EffectIcon icon, Colour colour, int delta, bool isPercent = false) => EffectContainer.OrNull?.DisplayEffect(
        DamageRoot, icon, colour, delta, displayPlus: true, isPercent, showLabel: true, GetDelayForNextDeferredEffect(TextSpacing, 0), false, 0);

    async Task CryOut(float delay, CancellationToken token)
    {
        await Frame.Delay(delay, token);
        VantorAudio.HandleAudioEvent(AudioEvents.HitAudioEvent, null);
    }
}
