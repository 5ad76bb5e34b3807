using Vantor.GameData;
using Vantor.LevelGenerator;

namespace Vantor.Prototypes.Places;

/// <summary>Orders for levels that need no hero, for tests, test scenes and benchmarks.</summary>
public static class SampleLevels
{
    /// <summary>A quest without goals, for a hero who may find everything.</summary>
    /// <param name="spec">Such as "Crypt_Medium".</param>
    public static LevelOrder Order(string spec, int trophies = 60) => Order(
        QuestCollection.FromCSV()[0] with
        {
            GeneratorTag = spec,
            PredefinedGraphName = "",
            GeneratorOverrides = null,
            RequiredItem = "",
            RequiredAmount = 0,
            RequiredEnemies = "",
            RequiredPet = "",
            KillAllEnemies = "",
        },
        trophies);

    public static LevelOrder Order(QuestRecord quest, int trophies)
    {
        var power = PowerLevelRecord.GetPowerLevelForTrophies(trophies);
        return new(quest, LevelOrder.LocationOf(quest), power, new(power, AverageDamage: 20)
        {
            Mana = true,
            DamageBuff = true,
            AttackSpeedBuff = true,
            NegativeChests = true,
            NegativeFountains = true,
            LootItems = true,
        });
    }
}
