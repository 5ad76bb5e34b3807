/*
 * Builds the objects for exits, gates, guards and the contents of sub-nodes at a spot that the
 * caller has already chosen. Each public Create method runs the same way: Place makes a turned,
 * empty object under the parent, the contents are created in it from the node's spec, and Contain
 * adds the EncounterContainer with its range. Nothing here checks for overlaps or free floor;
 * EncounterPlacement does that before and after the call.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Triggers;
using Vantor.LevelGenerator.Contents;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Creates the objects of an encounter at the spot found for it, each in a container that sets it off.</summary>
sealed partial class EncounterBuilder(SceneObject parent, LocationSpec location, EncounterSpecFactory specs, EnemyMapping enemies)
{
    /// <summary>
    /// The range that sets off the exit; how far other encounters keep from it is decided apart, by
    /// ExitClearance in EncounterPlacement.
    /// </summary>
    const float ExitRange = 3;

    /// <summary>In metres: a waypoint is so flat that a rug would cover it.</summary>
    const float AboveRugs = 0.04f;

    static LevelGeneratorTweakable.EncounterPrefabs Templates => LevelGeneratorTweakable.Instance.EncounterTemplates;

    /// <summary>
    /// Decides whether the placement puts the treasure at a wall. A new kind of chest needs its key
    /// both here and in TemplateOf. The node must have a ResourceEncounterSpec, so ask only for
    /// treasure.
    /// </summary>
    public bool IsChest(LevelGraphSubNode treasure) =>
        specs.Get<ResourceEncounterSpec>(treasure).TemplateName is "Chest" or "ChestTrap" or "RareChest";

    public EncounterContainer CreateExitEncounter(LevelGraphNode exit, Spot spot)
    {
        SceneObject place = Place("ExitEncounter", spot);
        // Comes before the loop because the exit conditions are given this portal's two effects.
        DungeonPortalTemplate portal = place.Create(DungeonPortalTemplate.TemplateFor(Templates.ExitPortal));
        // One exit can have several specs, which share the portal. Kinds other than these two are
        // passed over.
        foreach (IEncounterSpec spec in specs.GetEncountersForNode(exit))
        {
            if (spec is StoryEncounterSpec story)
            {
                place.Child(story.Name).Add<StoryEncounter>().FromSpec(story, bubble: null);
            }
            else if (spec is DungeonExitEncounterSpec conditions)
            {
                SceneObject way = place.Child("Exit");
                way.Add<DungeonExitEncounter>().FromSpec(conditions, portal.Effect, portal.WaypointEffect);
                way.Add<ProximityTrigger>();
            }
        }
        return Contain(place, ExitRange);
    }

    public EncounterContainer CreateGateEncounter(LevelGraphNode gate, Spot spot, float range)
    {
        GateEncounterSpec spec = specs.Get<GateEncounterSpec>(gate);
        // Each key gives a pair: the location's own door, which may be null or empty, and the
        // common one that then stands in. With "DoorBlue" and no MoonDoor, GateMoon is built. An
        // unknown key throws before Place has added an object to the level.
        LevelGeometrySpec own = location.GeometrySpec;
        (string? local, string usual) = spec.TemplateName switch
        {
            "Door" => (own.SunDoor, Templates.GateSun),
            "DoorPurple" => (own.StarDoor, Templates.GateStar),
            "DoorBlue" => (own.MoonDoor, Templates.GateMoon),
            "DoorTreasureRoom" => (own.TreasureRoomDoor, Templates.GateTreasure),
            _ => throw new InvalidOperationException($"No door prefab for key {spec.TemplateName}"),
        };
        SceneObject place = Place("GateEncounterContainer", spot);
        place.Create(GateEncounter.TemplateFor(string.IsNullOrEmpty(local) ? usual : local)).FromSpec(spec, blockers: []);
        return Contain(place, range);
    }

    /// <summary>
    /// The range comes from the caller, since members of a chain after the first get a smaller one
    /// than the head. A new type of sub-node needs a case here: without one the container is made
    /// with nothing in it.
    /// </summary>
    public EncounterContainer CreateContent(LevelGraphSubNode content, string name, Spot spot, float range)
    {
        SceneObject place = Place(name, spot);
        switch (content.Type)
        {
            case SubNodeType.Item:
                ItemEncounterSpec item = specs.Get<ItemEncounterSpec>(content);
                place.Create(DungeonItemRecord.GetItem(item.Id).LoadPrefab()).FromSpec(item);
                break;
            case SubNodeType.Treasure or SubNodeType.Fountain or SubNodeType.SupportItem:
                // These three types share one kind of spec; its TemplateName, not the type,
                // selects what is built.
                ResourceEncounterSpec treasure = specs.Get<ResourceEncounterSpec>(content);
                place.Create(ResourceEncounter.TemplateFor(TemplateOf(treasure), location.EnvironmentSceneName)).FromSpec(treasure);
                break;
            case SubNodeType.OptionalEnemy:
                // A child in the graph is what the fight guards, and it gives the enemies the
                // SwarmAhead formation. Unlike the guards of a room, whose fight is mandatory on
                // the main path, this one never is.
                CreateEnemyEncounter(place, enemies.GetEnemyGroupForNode(content), isMandatory: false, guardsSomething: content.ChildNode != null);
                break;
            case SubNodeType.Altar:
                AltarEncounterSpec altar = specs.Get<AltarEncounterSpec>(content);
                place.Create(AltarEncounter.TemplateFor(Templates.Altar, location.EnvironmentSceneName)).FromSpec(altar);
                break;
            case SubNodeType.Teleporter:
                place.Create(TeleportWaypointEncounter.TemplateFor(Templates.TeleportWaypoint), at: new(0, AboveRugs, 0));
                break;
            case SubNodeType.Pet:
                place.Create(PetEncounter.TemplateFor(Templates.Pet)).FromSpec(specs.Get<PetEncounterSpec>(content));
                break;
        }
        // A pet gets a ring as a fight does, but doesn't threaten.
        bool isFight = content.Type == SubNodeType.OptionalEnemy;
        return Contain(place, range, hasRing: isFight || content.Type == SubNodeType.Pet, isThreatening: isFight);
    }

    /// <summary>
    /// Keys must match exactly, and an unknown one throws instead of leaving the treasure out.
    /// </summary>
    static string TemplateOf(ResourceEncounterSpec treasure) => treasure.TemplateName switch
    {
        "SmallPile" => Templates.SmallPile,
        "BigPile" => Templates.BigPile,
        "Chest" => Templates.TreasureChest,
        "ChestTrap" => Templates.TreasureChestTrap,
        "RareChest" => Templates.RareItemChest,
        "Fountain" => Templates.Fountain,
        "HealthBottle" => Templates.HealthBottle,
        "ManaBottle" => Templates.ManaBottle,
        "DamageBuff" => Templates.DamageBuff,
        "AttackSpeedBuff" => Templates.AttackSpeedBuff,
        _ => throw new InvalidOperationException($"Unknown treasure prefab: {treasure.TemplateName}"),
    };

    SceneObject Place(string name, Spot spot)
    {
        SceneObject place = parent.Child(name, spot.Position);
        // FaceTowards wants a point, while Facing is a direction, so the two are added: at (4, 0,
        // 6) with facing (0, 0, 1) it looks at (4, 0, 7).
        place.FaceTowards(spot.Position + spot.Facing);
        return place;
    }

    /// <summary>
    /// The defaults suit exits and gates, which have neither ring nor threat.
    /// </summary>
    static EncounterContainer Contain(SceneObject place, float range, bool hasRing = false, bool isThreatening = false) =>
        place.Add<EncounterContainer>(container => container.SetAggro(range, hasRing, isThreatening));
}
