using Vantor.Combat;
using Vantor.Hero;
using Vantor.Hero.Items;

namespace Vantor.Prototypes;

/// <summary>Makes heroes that stand beside the player's own, so nothing that they do is ever saved.</summary>
public static class VantorEditorUtils
{
    public static CharacterData CreateCharacterInstance() => CreateCharacterInstance<Plate>(powerLevel: 1);

    /// <summary>A hero of level 1 with a plain sword and a plain piece of armor.</summary>
    public static CharacterData CreateCharacterInstance<TArmor>(int powerLevel) where TArmor : Armor
    {
        ItemFactory factory = ItemFactory.FromCSV();
        return new(
            factory.CreateItemForPowerLevel<Sword>(powerLevel, AffixFlags.None),
            factory.CreateItemForPowerLevel<TArmor>(powerLevel, AffixFlags.None));
    }
}
