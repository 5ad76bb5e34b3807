using Vantor.Combat.Pets;
using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>A level of the tiger, which speeds up the hero's attacks and leaps into fights.</summary>
public sealed record TigerPetRecord(
    int PowerLevel, int XpToNextLevel, int PassiveAttackSpeedBonus,
    int MaxHealth, int MinDamage, int MaxDamage, float AttackRange, float AttackCooldown, int HealingEffectPercentage)
    : PetRecord(PowerLevel, XpToNextLevel, new TigerPetAffix(PassiveAttackSpeedBonus),
        new TigerPetAction(MaxHealth, MinDamage, MaxDamage, AttackRange, AttackCooldown, HealingEffectPercentage))
{
    internal static readonly Cached<TigerPetRecord[]> Rows = VantorGameData.Table<TigerPetRecord>("pets - tiger");

    public static TigerPetRecord FromCSV(int level) => (TigerPetRecord)Get(PetType.Tiger, level);
}
