namespace Vantor.Model;

/// <summary>The numbers of a plate of the older model.</summary>
public sealed record PlateDefinition(int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ArmorDefinition(BaseHitPoints, PowerLevel, Cost, ScrapReward, AffixesSpec,
        (AffixFlags)Hero.Items.AffixGroups.OnArmor | AffixFlags.SwordDamageBonus);
