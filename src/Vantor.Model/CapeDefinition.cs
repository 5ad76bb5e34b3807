namespace Vantor.Model;

/// <summary>The numbers of a cape of the older model.</summary>
public sealed record CapeDefinition(int BaseHitPoints, int PowerLevel, int Cost, int ScrapReward, AffixesSpec AffixesSpec)
    : ArmorDefinition(BaseHitPoints, PowerLevel, Cost, ScrapReward, AffixesSpec,
        (AffixFlags)Hero.Items.AffixGroups.OnArmor | AffixFlags.StaffDamageBonus);
