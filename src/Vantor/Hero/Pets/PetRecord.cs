using Vantor.Combat.Pets;
using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>One level of one species: the experience that completes it, the passive effect and the skill.</summary>
public abstract record PetRecord(int PowerLevel, int XpToNextLevel, PetAffix Affix, PetAction Action)
{
    /// <summary>Empty for a number that is no species.</summary>
    public static IReadOnlyList<PetRecord> LevelsOf(PetType species) => species switch
    {
        PetType.Tiger => TigerPetRecord.Rows.Value,
        PetType.Dragon => DragonPetRecord.Rows.Value,
        PetType.Phoenix => PhoenixPetRecord.Rows.Value,
        _ => [],
    };

    public static PetRecord Get(PetType species, int level) => LevelsOf(species).Single(row => row.PowerLevel == level);
}
