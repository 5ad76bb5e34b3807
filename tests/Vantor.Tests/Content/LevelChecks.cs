/*
 * Checks the level generator's data against the assets and tables it points to: locations, enemy
 * groups, scenes, models, room plans, formations. Most tests flatten the data into one sequence
 * and hand it to Every with a condition, so one bad entry anywhere fails the test. The tests share
 * no state and may run in any order; Json reads an asset afresh at each call.
 */
using System.Text.Json.Nodes;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;
using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Rooms;

namespace Vantor.Tests.Content;

public sealed class LevelChecks : ContentCheck
{
    [Fact]
    public void Every_location_hangs_on_a_level_spec()
    {
        Unique(Generator.AvailableSpecs.Select(spec => spec.Name));
        Assert.NotNull(Generator.GetSpec(Generator.DefaultSpec));
        Every(Json("Tuning/LocationSpecs.json").AsArray(), location => Generator.GetLocationForId((string)location!["locationId"]!) != null);
        Every(Locations.SelectMany(location => location.AvailableEnemies), IsEnemyGroup);
        Every(Locations, location => Game.Current.Scenes.Has(location.EnvironmentSceneName));
    }

    [Fact]
    public void Levels_are_built_of_models_that_exist()
    {
        Every(Locations.Select(location => location.GeometrySpec).SelectMany(ModelsOf), IsModel);
        // The slots are read by reflection, so a property added to EncounterPrefabs is checked
        // without a change here. The cast throws if one is not a string.
        Every(typeof(LevelGeneratorTweakable.EncounterPrefabs).GetProperties(), slot =>
            IsModel((string?)slot.GetValue(Generator.EncounterTemplates)));
    }

    [Fact]
    public void Room_templates_have_their_size_and_their_models()
    {
        JsonObject rooms = Json("rooms.json").AsObject();

        // A template missing from rooms.json yields null, fails the pattern and so fails the
        // check. Width and length must both match: a plan of 8 by 6 does not serve a room of 6 by
        // 8.
        Every(Locations.SelectMany(location => location.LayoutSpec.TemplateRooms), room =>
            rooms[room.RoomTemplate!] is { } plan && ((int)plan["width"]!, (int)plan["length"]!) == (room.Width, room.Length));
        Every(rooms.SelectMany(room => room.Value!["things"]!.AsArray()).Select(thing => (string?)thing!["model"]), IsModel);
        // A swap may have no replacement, but the model it is keyed by must exist even then.
        Every(Locations.SelectMany(location => BuildingSet.Named(location.GeometrySpec.BuildingSet).Furnishings).SelectMany(swaps => swaps), swap =>
            IsModel(swap.Key) && (swap.Value is null || IsModel(swap.Value.Model)));
    }

    [Fact]
    public void No_stand_ins_lie_in_rows_of_equal_heaps()
    {
        Every(RoomDesign.All.SelectMany(room => Enumerable.Range(1, 2), (room, way) => (Room: room.Key, Way: way)), furnished =>
        {
            RoomDesign room = RoomDesign.All[furnished.Room];
            // Except leaves just the things that refurnishing brought in or altered. Those without
            // bodies are grouped by model and turn, where 0 and 360 count as the same turn. Five
            // alike pass, six fail.
            return BuildingSet.Named(room.Set).Refurnish(room, furnished.Way).Things.Except(room.Things)
                .Where(thing => ModelInfo.Of(thing.Model).Bodies.Count == 0)
                .GroupBy(thing => (thing.Model, thing.Turn % 360))
                .All(row => row.Count() <= 5);
        });
    }

    [Fact]
    public void Treasure_doors_can_be_opened_and_mana_bottles_are_left()
    {
        Every(Generator.MysteryGateSkillCheckOptions, option => option.Setup != LevelGeneratorTweakable.SkillCheckSetup.NONE);
        // The f matters: 1 / 3 in whole numbers would be 0.
        Assert.True(Tweakable.Instance.DamageBuffTreasureRate + Tweakable.Instance.AttackSpeedBuffTreasureRate < 1 / 3f);
    }

    [Fact]
    public void Formations_stay_near_their_middle_and_a_guard_stands_in_front()
    {
        JsonObject formations = Json("Formations.json").AsObject();

        // The distance counts, not each axis: x 2 with z 0.4 gives about 2.04 and passes, x 2 with
        // z 0.5 gives about 2.06 and fails.
        Every(formations.SelectMany(formation => formation.Value!.AsArray()), slot => float.Hypot((float)slot!["x"]!, (float)slot["z"]!) <= 2.05f);
        Every(formations["SwarmAhead"]!.AsArray(), slot => (float)slot!["z"]! is >= 0.3f and <= 2);
    }

    static JsonNode Json(string path) => JsonNode.Parse(Assets.Text(path))!;

    /// <summary>
    /// Doors without a template are passed on as null, not dropped, so IsModel judges them too.
    /// </summary>
    static IEnumerable<string?> ModelsOf(LevelGeometrySpec geometry) =>
    [
        geometry.StarDoor, geometry.MoonDoor, geometry.SunDoor, geometry.TreasureRoomDoor,
        .. geometry.OutsideDecorations.Select(decoration => decoration.Template),
        .. geometry.CorridorSets.SelectMany(set => set.FloorTileTemplates.Concat(set.WallTileTemplates).Concat(set.DecorationsFloor)),
    ];
}
