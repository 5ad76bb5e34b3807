/*
 * Builds its loot templates once with the Prefabs instance and keeps them, where a computed
 * property would build another on each read. Spoils chooses among them by the type of a drop.
 */
using Vantor.Gameplay.Fights;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay;

// What enemies show over their heads, and leave on the floor.
partial class Prefabs
{
    /// <summary>
    /// A function, because each call has to make a new icon.
    /// </summary>
    public Func<string, Icon> CharacterEffectStaticIcon { get; } = picture => new(picture, size: 42);

    /// <summary>
    /// Also what Spoils falls back to for a drop of a type it does not list.
    /// </summary>
    public Template<LootPickup> LootBag { get; } = LootPickup.Template("gift_box", sound: "equip");
    public Template<LootPickup> LootCoins { get; } = LootPickup.Template("coins", sound: "coin");
    public Template<LootPickup> LootHealth { get; } = LootPickup.Template("potion_red", sound: "potion");
    public Template<LootPickup> LootMana { get; } = LootPickup.Template("potion_blue", sound: "potion");
    public Template<LootPickup> LootDamage { get; } = LootPickup.Template("buff_damage", sound: "equip");
    public Template<LootPickup> LootAttackSpeed { get; } = LootPickup.Template("buff_speed", sound: "equip");
}
