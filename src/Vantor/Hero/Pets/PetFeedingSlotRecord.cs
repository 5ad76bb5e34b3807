using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>How large one of a pet's meals is, and how rare its fish may be. The sheet has a row for each request, in order.</summary>
public sealed record PetFeedingSlotRecord(int FeedingValue, bool CanBeCommonFish, bool CanBeRareFish, bool CanBeEpicFish, bool CanBeLegendaryFish)
{
    static readonly Cached<PetFeedingSlotRecord[]> Rows = VantorGameData.Table<PetFeedingSlotRecord>("pets - feeding_slots");

    public static PetFeedingSlotRecord[] FromCSV() => Rows.Value;

    public Rarity[] GetEligibleRarities()
    {
        bool[] allowed = [CanBeCommonFish, CanBeRareFish, CanBeEpicFish, CanBeLegendaryFish];
        return [.. Enum.GetValues<Rarity>().Where(rarity => allowed[(int)rarity])];
    }
}
