/*
 * Resolves a find that can give or take health and mana and can hold coins, an item or buffs.
 * TemplateFor sets its type and looks and FromSpec its contents, and both must come before
 * ResolveAsync. That asks first when there is a story. On a yes, or without a story, Use applies
 * the contents to the hero and his dungeon statistics, shows them through the avatar and reports
 * progress. After a no, only a trap that was seen through counts as resolved.
 */
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Loot;
using Vantor.Hero.Quests;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Encounters;

/// <summary>A bottle, fountain, chest, pile of coins or buff: it gives what it holds, or turns out to be a trap.</summary>
public sealed partial class ResourceEncounter : Component, IEncounter
{
    static readonly ILogger Logger = LogManager.GetLogger<ResourceEncounter>();

    ResourceEncounterSpec _spec;

    public ResourceEncounterType Type { get; private set; }

    public string? MapIcon { get; set; }

    /// <summary>Whether its item is always of the hero's own level.</summary>
    public bool ForceMatchPowerLevelToPlayers { get; set; }

    public string Story => _spec.Story ?? "";

    public bool HasStory => Story != "";

    public int Health => _spec.Health;

    public int Mana => _spec.Mana;

    public bool HasCoins => _spec.MaxCoin > 0;

    /// <summary>
    /// One negative amount is enough: health 10 with mana -5 is harmful.
    /// </summary>
    bool IsHarmful => Health < 0 || Mana < 0;

    /// <summary>Only fountains and chests announce their harm; other things just show the number.</summary>
    Template<Effect>? HarmEffect => Type switch
    {
        ResourceEncounterType.Fountain => Prefabs.Instance.PoisonEffect,
        ResourceEncounterType.Chest => Prefabs.Instance.TrapEffect,
        _ => null,
    };

    public void FromSpec(ResourceEncounterSpec spec) => _spec = spec;

    /// <summary>Asks first, if there is a story. A resolved resource is used up, or known to be a trap and left alone.</summary>
    public async Task<(bool IsResolved, EncounterStatusMessage? Message)> ResolveAsync(
        CharacterData hero, PlayerController avatar, PetController? pet, LootGenerator loot, CancellationToken token)
    {
        Logger.LogDebug($"Resolving health: {Health} mana: {Mana} coin: {_spec.MinCoin}-{_spec.MaxCoin}");
        if (!HasStory || await AskAsync(hero, token))
        {
            Use(hero, avatar, pet, loot);
            return (true, null);
        }
        // Both null, for not analysed, and false, for a failed analysis, leave the resource
        // unresolved, and so does refusing a harmless one.
        if (!IsHarmful || _toxicologySuccess != true)
            return (false, null);
        TurnPoisonous();
        VantorAudio.HandleAudioEvent("poison", Object);
        return (true, new("Trap avoided!", PlayerTweakable.Instance.Effects.DodgeColor));
    }

    void Use(CharacterData hero, PlayerController avatar, PetController? pet, LootGenerator loot)
    {
        if (Health != 0)
            GiveHealth(hero, avatar, pet);
        if (Mana != 0)
            GiveMana(hero, avatar);
        GiveTreasure(hero, avatar, loot);
        GiveBuffs(hero.CurrentDungeonStats, avatar);
        if (IsHarmful && HarmEffect is { } effect)
            AnnounceHarm(avatar, effect);
        ShowUse();
        foreach (ProgressEvent progress in ProgressEvents())
            hero.TrackProgress(progress, true);
    }

    void GiveHealth(CharacterData hero, PlayerController avatar, PetController? pet)
    {
        int applied = hero.AddHealthSparingLife(Health);
        hero.CurrentDungeonStats.AddHealthSource(Type.ToString(), applied);
        // A loss from a fountain or chest is left to AnnounceHarm, which writes its own number;
        // showing it here too would double it. A bottle with -5 health has no HarmEffect, so its
        // number appears here.
        if (Health > 0 || HarmEffect is null)
            avatar.AnimateHealth(applied, Health < 0, displayZero: true);
        // The pet's share starts from the full amount and not from applied, so it does not depend
        // on how much the hero could take.
        if (Health > 0)
            pet.ShareHealing(Health);
    }

    void GiveMana(CharacterData hero, PlayerController avatar)
    {
        int applied = hero.AddMana(Mana);
        if (Mana < 0 && HarmEffect != null)
            return;
        avatar.AnimateMana(applied, displayZero: true);
        hero.CurrentDungeonStats.AddManaSource(Type.ToString(), applied);
    }

    void GiveTreasure(CharacterData hero, PlayerController avatar, LootGenerator loot)
    {
        // The upper bound of Next is exclusive, so the added 1 makes MaxCoin reachable: 3 and 5
        // give 3, 4 or 5, while 0 and 0 give no coins.
        int coins = StaticRandom.Instance.Next(_spec.MinCoin, _spec.MaxCoin + 1);
        if (coins != 0)
        {
            hero.CurrentDungeonStats.AddCoins(coins);
            avatar.AnimateCoins(coins);
            // A pile of coins already gets its sound from ShowUse.
            if (Type != ResourceEncounterType.CoinPile)
                VantorAudio.HandleAudioEvent("chest_coins", Object);
        }
        if (_spec.ContainsLootItem)
        {
            var drops = loot.GetLootDropsForChest(_spec.OverrideRarityOdds, ForceMatchPowerLevelToPlayers);
            hero.AddLootItems(drops);
            avatar.AnimateLootReceived(drops);
        }
    }

    void GiveBuffs(DungeonAttemptStats run, PlayerController avatar)
    {
        if (_spec.DamageBuff != 0)
        {
            // Adds to what the run has, so two buffs of 10 make 20, but only the new part is
            // shown.
            run.DamageBuff += _spec.DamageBuff;
            avatar.AnimateDamageBuff(_spec.DamageBuff);
        }
        if (_spec.AttackSpeedBuff != 0)
        {
            run.AttackSpeedBuff += _spec.AttackSpeedBuff;
            avatar.AnimateAttackSpeedBuff(_spec.AttackSpeedBuff);
        }
    }

    /// <summary>
    /// The text names one loss, and mana goes first: health -5 with mana -3 shows -3 in the mana
    /// colour, though the effect is created for both.
    /// </summary>
    void AnnounceHarm(PlayerController avatar, Template<Effect> effect)
    {
        bool isFountain = Type == ResourceEncounterType.Fountain;
        Colour colour = Mana != 0 ? PlayerTweakable.Instance.Effects.ManaColor : PlayerTweakable.Instance.Effects.PlayerDamageColor;
        (string icon, int amount) = Mana < 0 ? ("AddMana", Mana) : ("AddHealth", Health);
        // Poison shows on the hero, while a trap that costs health shows on the chest itself.
        if (Health < 0)
            (isFountain ? avatar.Object : Object).Create(effect);
        if (Mana < 0)
            avatar.Object.Create(effect);
        avatar.AnimateStatusText($"{(isFountain ? "Poison!" : "Trap!")}\n<sprite name=\"{icon}\" color=#{colour.ToHexString()}> {amount}", colour, 0);
    }

    /// <summary>
    /// Several events can apply at once: a damage buff reports Buff and DamageBuff. A potion
    /// reports one at most, as mana above 0 rules out HealthPotion, and a pile of coins reports
    /// none.
    /// </summary>
    IEnumerable<ProgressEvent> ProgressEvents()
    {
        (bool Applies, ProgressEvent Event)[] events =
        [
            (Type == ResourceEncounterType.Potion && Mana > 0, ProgressEvent.ManaPotion),
            (Type == ResourceEncounterType.Potion && Mana <= 0 && Health > 0, ProgressEvent.HealthPotion),
            (Type == ResourceEncounterType.Fountain, ProgressEvent.FountainUsed),
            (Type == ResourceEncounterType.Chest, ProgressEvent.Chest),
            (Type == ResourceEncounterType.Buff, ProgressEvent.Buff),
            (Type == ResourceEncounterType.Buff && _spec.DamageBuff != 0, ProgressEvent.DamageBuff),
            (Type == ResourceEncounterType.Buff && _spec.AttackSpeedBuff != 0, ProgressEvent.AttackSpeedBuff),
        ];
        return events.Where(entry => entry.Applies).Select(entry => entry.Event);
    }
}
