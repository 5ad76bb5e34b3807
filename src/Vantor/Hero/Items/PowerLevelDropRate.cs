using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Hero.Items;

/// <summary>How often a looted item lies this many levels above or below the hero.</summary>
public sealed record PowerLevelDropRate(int RowIndex, int PowerLevelOffset, float DropWeightEarlyGame, float DropWeightLateGame)
{
    /// <summary>The hero starts in items of level 1, so none of them drop.</summary>
    const int LowestLootLevel = 2;

    static readonly Cached<PowerLevelDropRate[]> Rows = VantorGameData.Table<PowerLevelDropRate>("power_level_drop_rates - export");

    public static PowerLevelDropRate[] FromCSV() => Rows.Value;

    public static int PickPowerLevel(int targetLevel, Random rnd)
    {
        bool isEarly = targetLevel < Tweakable.Instance.LootItemPowerLevelDropRateCrossOverLevel;
        PowerLevelDropRate[] rows = [.. FromCSV().Where(row => targetLevel + row.PowerLevelOffset >= LowestLootLevel)];
        int index = rows.Select(row => isEarly ? row.DropWeightEarlyGame : row.DropWeightLateGame).PickWeightedRandomIndex(rnd);
        return targetLevel + rows[index].PowerLevelOffset;
    }
}
