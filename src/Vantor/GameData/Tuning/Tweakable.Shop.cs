namespace Vantor.GameData.Tuning;

partial record Tweakable
{
    /// <summary>The size of the shops' stocks, how often they change, and the equipment shop's rarities.</summary>
    public sealed record ShopTweakable
    {
        public int ShopItemCount { get; init; } = 4;
        public int AdditionalItemCountOnLevelUp { get; init; }
        public int ShopRerollFrequencyMinutes { get; init; }
        public int ShopRerollFrequencyMinutesOverrideForNewPlayer { get; init; }
        public int BaitShopRerollFrequencyMinutes { get; init; }
        public int BaitShopSlots { get; init; }
        public int PetFoodShopRerollFrequencyMinutes { get; init; }
        public int PetFoodShopSlots { get; init; }

        public RarityOdds[] RarityOdds { get; init; } =
            [new(Rarity.Common, 30), new(Rarity.Rare, 27), new(Rarity.Epic, 23), new(Rarity.Legendary, 20)];

        public RarityCostMultiplier[] RarityCostFactor { get; init; } =
            [new(Rarity.Common, 1), new(Rarity.Rare, 1.5f), new(Rarity.Epic, 2.5f), new(Rarity.Legendary, 5)];

        /// <summary>The most trophies with which a stock still holds the predefined items.</summary>
        public int ShopPredefinedItemsTrophiesThreshold { get; init; }
    }
}
