/*
 * Scatters a piece of loot on the floor for each drop of a dead enemy, and holds both until the
 * hero gathers them. Drop fills the two lists together and hands the enemy the objects of its
 * pieces. Gather empties both lists before it credits anything, so a second call finds no drops
 * left. The flight to the hero goes on after Gather returns and ends in the avatar's loot
 * animation.
 */
using Vantor.Combat;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Enemies;
using Vantor.Hero.Loot;

namespace Vantor.Gameplay.Fights;

/// <summary>What a group's dead have dropped and the hero has yet to gather.</summary>
sealed class Spoils(Component owner)
{
    readonly List<LootDrop> _drops = [];
    readonly List<LootPickup> _pickups = [];

    public void Drop(EnemyController enemy, IReadOnlyList<LootDrop> drops)
    {
        // Spread into an array so that Scatter runs once per drop; a lazy query would create new
        // pieces on each pass below.
        LootPickup[] pickups = [.. drops.Select(drop => Scatter(TemplateOf(drop), enemy.FigurePosition))];
        enemy.SetLoot([.. pickups.Select(pickup => pickup.Object)]);
        _drops.AddRange(drops);
        _pickups.AddRange(pickups);
    }

    /// <summary>Credits the drops at once and only once; the pieces follow in their own time.</summary>
    public void Gather(Party party)
    {
        (LootDrop[] drops, LootPickup[] pickups) = ([.. _drops], [.. _pickups]);
        // The copies above keep this batch for the flight, which outlives the call.
        _drops.Clear();
        _pickups.Clear();

        party.Hero.AddLootItems(drops);
        foreach (LootDropHealth potion in drops.OfType<LootDropHealth>())
            party.Pet.ShareHealing(potion.Health);
        if (pickups.Length > 0)
            FlyToHero(pickups, drops, party).Drop(owner);
    }

    async Task FlyToHero(LootPickup[] pickups, LootDrop[] drops, Party party)
    {
        await Frame.WhenAll([.. pickups.Select((pickup, i) => pickup.FlyTo(party.Avatar.Object, i, owner.Token))]);
        party.Avatar.AnimateLootReceived(drops);
    }

    LootPickup Scatter(Template<LootPickup> template, Vector3 around)
    {
        LootPickup pickup = owner.Object.Create(template);
        // The two offsets add up to at most 1 + 0.5 = 1.5 before ToWorld.
        pickup.Position = around + (InUnitCircle() + InUnitCircle() / 2).ToWorld();
        return pickup;
    }

    static Vector2 InUnitCircle()
    {
        (float sine, float cosine) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        // The root spreads points evenly over the disc: a draw of 0.25 gives radius 0.5, which
        // encloses a quarter of the area.
        return new Vector2(cosine, sine) * MathF.Sqrt(Random.Shared.NextSingle());
    }

    static Template<LootPickup> TemplateOf(LootDrop drop) => drop switch
    {
        LootDropCoins => Prefabs.Instance.LootCoins,
        LootDropHealth => Prefabs.Instance.LootHealth,
        LootDropMana => Prefabs.Instance.LootMana,
        LootDropDamageBuff => Prefabs.Instance.LootDamage,
        LootDropAttackSpeedBuff => Prefabs.Instance.LootAttackSpeed,
        _ => Prefabs.Instance.LootBag,
    };
}
