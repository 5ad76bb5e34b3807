using CorvaneCore.Random;
using CorvaneCore.SystemExtensions;

namespace Vantor.GameData;

/// <summary>A kind of fish: how it is caught, who eats it and what it costs.</summary>
/// <param name="Id">Also its name for the player. Saves hold it.</param>
/// <param name="Weight">Its odds of being the one that bites.</param>
/// <param name="Xp">What a pet gains from each one.</param>
public sealed record FishRecord(
    string Id, Rarity Rarity, float Weight, int DifficultyMin, int DifficultyMax, int FeedingValue, int Xp, string SpriteName,
    int TigerPreference, int DragonPreference, int PhoenixPreference, int SellCost, int BuyCost, int BundleSize, float ShopWeight)
{
    static readonly Cached<Dictionary<string, FishRecord>> ById =
        new(() => VantorGameData.GetRecordsAsDictionary("fishing - fishes", (FishRecord fish) => fish.Id));

    public string? Sprite => Sprites.Illustration(SpriteName);

    public static FishRecord[] GetAllFishes() => [.. ById.Value.Values];

    public static FishRecord? Get(string fishId) => ById.Value.GetValueOrDefault(fishId);

    /// <summary>The fish that bites.</summary>
    public static FishRecord RandomPick()
    {
        FishRecord[] fishes = GetAllFishes();
        return fishes[fishes.Select(fish => fish.Weight).PickWeightedRandomIndex(StaticRandom.Shared)];
    }

    public static HashSet<PetVisualRecord> GetEaters(FishRecord fish) =>
        [.. Enum.GetValues<PetType>().Where(pet => fish.PreferenceOf(pet) > 0).Select(pet => PetVisualRecord.Get(pet.ToString()))];

    /// <summary>The fish that a pet eats, and how much it likes each.</summary>
    public static (List<FishRecord> Fishes, List<float> Weights) GetPetPreferences(PetType pet)
    {
        List<FishRecord> eaten = [.. ById.Value.Values.Where(fish => fish.PreferenceOf(pet) > 0)];
        return (eaten, eaten.ConvertAll(fish => (float)fish.PreferenceOf(pet)));
    }

    int PreferenceOf(PetType pet) => pet switch
    {
        PetType.Tiger => TigerPreference,
        PetType.Dragon => DragonPreference,
        PetType.Phoenix => PhoenixPreference,
        _ => 0,
    };
}
