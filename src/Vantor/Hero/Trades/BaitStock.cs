using System.Collections.ObjectModel;
using Vantor.GameData;
using Vantor.Hero.Quests;

namespace Vantor.Hero.Trades;

/// <summary>How many of each bait the hero has. One that has run out stays, with a count of 0.</summary>
public sealed class BaitStock : ReadOnlyDictionary<BaitRecord, int>
{
    /// <summary>What baits, fish and reroll tokens are booked under at the water.</summary>
    public const string FishingReason = "Fishing";

    readonly CharacterData _hero;

    public BaitStock(CharacterData hero, Dictionary<BaitRecord, int> counts) : base(counts) => _hero = hero;

    public void Buy(Offer<BaitShopRecord> offer) => PlayerState.SaveAsOne(() =>
    {
        const string Reason = "BaitShop";
        (BaitRecord bait, int amount) = (offer.Goods.BaitRecord!, offer.Goods.BundleSize);
        Trade.Require(!_hero.IsBaitShopItemPurchased(offer.Slot), $"The baits in slot {offer.Slot} are sold.");
        Trade.Pay(_hero, offer.Price, Reason);
        _hero.MarkBaitShopItemPurchased(offer.Slot);
        Dictionary[bait] = this.GetValueOrDefault(bait) + amount;
        _hero.Analytics.TrackBaitAmountChanged(amount, bait.Rarity, Reason, this);
    });

    /// <summary>Spends a bait on a fish that has bitten. An attempt that is cancelled costs the bait, and isn't reported.</summary>
    /// <param name="roll">Decides whether the fish is landed.</param>
    /// <param name="show">Gets that outcome, when a landed fish is already in <paramref name="fishes"/>.</param>
    public async Task FishAsync(
        BaitRecord bait, FishRecord fish, FishStock fishes, Func<Task<(bool IsCaught, int RerollTokensUsed)>> roll, Func<bool, Task> show)
    {
        Trade.Require(this.GetValueOrDefault(bait) > 0, $"The hero has no {bait.Id}.");
        Dictionary[bait]--;
        int tokensBefore = _hero.SkillRerollTokens;
        (bool isCaught, int tokensUsed) = await roll();

        if (isCaught)
            fishes.Land(fish);
        _hero.TrackProgress(ProgressEvent.Fishing, isCaught);
        await show(isCaught);

        if (isCaught)
            fishes.Report(fish, 1, FishingReason);
        _hero.Analytics.TrackBaitAmountChanged(-1, bait.Rarity, FishingReason, this);
        _hero.Analytics.TrackFishingAttempt(bait.Rarity, fish.Id, fish.Rarity, isCaught, this, tokensUsed, tokensBefore);
        PlayerState.SaveState();
    }
}
