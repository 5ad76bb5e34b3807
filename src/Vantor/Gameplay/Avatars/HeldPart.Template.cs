/*
 * Builds the templates of what the hero can hold: the rod, and a sword, bow and staff in each
 * rarity. A template sets only the part's name and tint, which OnEnable then hands to the hero's
 * model.
 */
using Vantor.GameData;
using Vantor.Gameplay.Props;
using Vantor.Hero.Items;

namespace Vantor.Gameplay.Avatars;

partial class HeldPart
{
    public static readonly Template<HeldPart> Rod = new("Rod", rod => rod._part = "Weapon_Rod");

    /// <summary>Each kind of weapon in each rarity, by the path that its items name.</summary>
    public static IEnumerable<KeyValuePair<string, Template>> Weapons =>
        from kind in (ItemType[])[ItemType.Sword, ItemType.Bow, ItemType.Staff]
        from rarity in Enum.GetValues<Rarity>()
        select KeyValuePair.Create<string, Template>(kind.PrefabName(rarity), Weapon(kind, rarity));

    static Template<HeldPart> Weapon(ItemType kind, Rarity rarity) => new($"{rarity} {kind}", weapon =>
    {
        weapon._part = $"Weapon_{kind}";
        // A common weapon keeps the white with which _tint starts.
        if (rarity != Rarity.Common)
            weapon._tint = LootReceivedEffect.ColourOf(rarity);
        // The sword carries its swing effect; the others need a point from which their shots
        // start.
        if (kind == ItemType.Sword)
            weapon.Object.Create(WeaponAttackEffect.Swing("slash")).Object.Scale = new(1.15f);
        else
            weapon.Object.Child("Muzzle", at: new(0, 1.2f, 0.6f)).Add<WeaponProjectileSpawnPoint>();
    });
}
