/*
 * Works out how a container looks on the map. Of begins with an icon without sprites at the
 * container's position and passes it through With for each encounter, which may add a sprite,
 * recolour the icon or move it. The order of the encounters therefore matters, and a later colour
 * or place replaces an earlier one.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Hero;

namespace Vantor.Gameplay.Sight;

/// <summary>What marks one place on the map: a picture, or a few side by side.</summary>
public sealed record MapIcon(Vector3 Place, IReadOnlyList<string> Sprites, Colour Colour)
{
    static readonly Colour ClosedShop = Colour.FromRgb(0xa9a4c4);

    static MapTweakable Tuning => MapTweakable.Instance;

    /// <summary>Null when the container holds nothing that a map shows, such as a story.</summary>
    public static MapIcon? Of(EncounterContainer container, QuestRecord? quest)
    {
        MapIcon icon = container.Encounters.Aggregate(new MapIcon(container.Position, [], Tuning.IconColor), (sum, next) => sum.With(next, quest));
        return icon.Sprites.Count > 0 ? icon : null;
    }

    /// <summary>
    /// One required enemy in the group is enough.
    /// </summary>
    static bool IsWanted(EnemyEncounter group, QuestRecord? quest) =>
        quest is { ShouldKillSpecificEnemies: true } && group.Enemies.Any(enemy => quest.IsRequiredEnemy(enemy.Definition.GroupId));

    /// <summary>
    /// A shop is closed if any PassageCheck in its container turns the hero away. The counter must
    /// stand below an EncounterContainer.
    /// </summary>
    static bool IsClosed(ShopCounter shop) =>
        shop.Object.FindAbove<EncounterContainer>()!.Encounters.OfType<PassageCheck>().Any(sign => !sign.IsPassedBy(PlayerState.CharacterData));

    /// <summary>
    /// Enemies show only while there is no sprite yet: a gate and then enemies gives the gate
    /// alone, the other order gives both.
    /// </summary>
    MapIcon With(IEncounter encounter, QuestRecord? quest) => encounter switch
    {
        DungeonExitEncounter exit => With(Tuning.PortalIcon) with { Colour = exit.WaypointActivated ? Tuning.TeleportIconActiveColor : Colour },
        EnemyEncounter group when Sprites.Count == 0 => With(IsWanted(group, quest) ? Tuning.RequiredEnemyIcon : Tuning.EnemyIcon),
        ResourceEncounter resource => WithLoot(resource.MapIcon),
        ItemEncounter item => WithLoot(item.MapIcon),
        GateEncounter gate => With(gate.MapIcon) with { Colour = gate.MapIconColor },
        ShopCounter shop => IsClosed(shop) ? With(Tuning.GateIcon) with { Colour = ClosedShop } : With(shop.MapIcon),
        QuestEntryEncounter road => With(road.MapIcon),
        AltarEncounter => With(Tuning.AltarIcon),
        FishingEncounter => With(Tuning.FishingIcon),
        PetEncounter => With(Tuning.PetIcon),
        BasicInteractionEncounter lever => With(lever.Icon) with { Place = lever.IconPosition },
        _ => this,
    };

    MapIcon With(string? sprite) => string.IsNullOrEmpty(sprite) ? this : this with { Sprites = [.. Sprites, sprite] };

    /// <summary>
    /// Loot joins at most one earlier sprite and never repeats it, so two equal chests show one
    /// picture.
    /// </summary>
    MapIcon WithLoot(string? sprite) => Sprites.Count <= 1 && !Sprites.Contains(sprite) ? With(sprite) : this;
}
