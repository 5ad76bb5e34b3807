using System.Text.Json.Serialization;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;

namespace Vantor.Hero.Saving;

/// <summary>The bag's half of the save. An item or a pet is saved as what finds its row in the tables again.</summary>
sealed class InventoryWrapper
{
    public sealed record ItemDAO(ItemType type, int powerLevel, AffixFlags affixes, bool equipped);

    public sealed record PetDAO(PetType type, int powerLevel, int currentXp, bool equipped, bool[]? foodRequests);

    /// <summary>How many of one fish or bait the hero has.</summary>
    public sealed record StockDAO(string id = "", int quantity = 0);

    [JsonPropertyName("_items")] public ItemDAO[] Items { get; set; } = [];
    [JsonPropertyName("_pets")] public PetDAO[] Pets { get; set; } = [];
    [JsonPropertyName("_fishes")] public StockDAO[] Fishes { get; set; } = [];
    [JsonPropertyName("_baits")] public StockDAO[] Baits { get; set; } = [];
}
