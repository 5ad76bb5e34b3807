using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Loot;

namespace Vantor.LevelGenerator.Contents;

/// <summary>What a hero may find yet: a beginner meets no traps and no buffs, and one without spells no mana.</summary>
public sealed record RewardRules(PowerLevelRecord HeroPower, int AverageDamage)
{
    public bool Mana { get; init; }
    public bool DamageBuff { get; init; }
    public bool AttackSpeedBuff { get; init; }
    public bool NegativeChests { get; init; }
    public bool NegativeFountains { get; init; }

    /// <summary>False in the first runs, whose items are scripted.</summary>
    public bool LootItems { get; init; }

    public static RewardRules For(CharacterData hero) => new(hero.PowerLevel, hero.GetAverageDamageFromEquipment())
    {
        Mana = hero.ManaIsAvailable(),
        DamageBuff = EncounterSpecFactory.IsDamageBuffAvailable(hero),
        AttackSpeedBuff = EncounterSpecFactory.IsAttackSpeedBuffAvailable(hero),
        NegativeChests = hero.DungeonsCompleted >= Tweakable.Instance.LevelsBeforeNegativeChestsAvailable,
        NegativeFountains = hero.DungeonsCompleted >= Tweakable.Instance.LevelsBeforeNegativeFountainsAvailable,
        LootItems = !LootGenerator.GetScriptedDropsForCurrentLevel(hero).Any(),
    };
}
