using System.Text.Json.Nodes;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.LevelGenerator;

namespace Vantor.Tests.Content;

public sealed class LevelChecks : ContentCheck
{
    static readonly string[] NodeTypes = ["Start", "End", "Enemy", "KeyGate", "Empty"];

    public static TheoryData<string> HandMadeLevels =>
        [.. Directory.GetFiles(Path.Combine(new GameSetup().ContentFolder, "Levels")).Select(file => $"Levels/{Path.GetFileName(file)}")];

    [Fact]
    public void EveryLocationHangsOnALevelSpec()
    {
        Unique(Generator.AvailableSpecs.Select(spec => spec.Name));
        Assert.NotNull(Generator.GetSpec(Generator.DefaultSpec));
        Every(Json("Tuning/LocationSpecs.json").AsArray(), location => Generator.GetLocationForId((string)location!["locationId"]!) != null);
        Every(Locations.SelectMany(location => location.AvailableEnemies), IsEnemyGroup);
        Every(Locations, location => Game.Current.Scenes.Has(location.EnvironmentSceneName));
    }

    [Fact]
    public void LevelsAreBuiltOfModelsThatExist()
    {
        Every(Locations.Select(location => location.GeometrySpec).SelectMany(ModelsOf), IsModel);
        Every(typeof(LevelGeneratorTweakable.EncounterPrefabs).GetProperties(), slot =>
            IsModel((string?)slot.GetValue(Generator.EncounterTemplates)));
    }

    [Fact]
    public void RoomTemplatesHaveTheirSizeAndTheirModels()
    {
        JsonObject rooms = Json("rooms.json").AsObject();

        Every(Locations.SelectMany(location => location.LayoutSpec.TemplateRooms), room =>
            rooms[room.RoomTemplate!] is { } plan && ((int)plan["width"]!, (int)plan["length"]!) == (room.Width, room.Length));
        Every(rooms.SelectMany(room => room.Value!["things"]!.AsArray()).Select(thing => (string?)thing!["model"]), IsModel);
    }

    [Fact]
    public void TreasureDoorsCanBeOpenedAndManaBottlesAreLeft()
    {
        Every(Generator.MysteryGateSkillCheckOptions, option => option.Setup != LevelGeneratorTweakable.SkillCheckSetup.NONE);
        Assert.True(Tweakable.Instance.DamageBuffTreasureRate + Tweakable.Instance.AttackSpeedBuffTreasureRate < 1 / 3f);
    }

    [Theory]
    [MemberData(nameof(HandMadeLevels))]
    public void AHandMadeLevelLeadsAwayFromItsStartAndFillsItsFights(string file)
    {
        JsonNode level = Json(file);
        var typeOf = level["graph"]!["nodes"]!.AsArray().ToDictionary(node => (string)node!["name"]!, node => (string)node!["type"]!);
        var edges = level["graph"]!["edges"]!.AsArray().Select(edge => (From: (string)edge!["fromID"]!, To: (string)edge["toID"]!)).ToArray();
        var groups = level["enemies"]!["enemiesInLevel"]!.AsObject().ToDictionary(fight => fight.Key, fight => fight.Value!["enemies"]!.AsObject());

        Assert.Contains(Quests, quest => $"{quest.PredefinedGraphName}.json" == file);
        Every(typeOf.Values, NodeTypes.Contains);
        Every(edges, edge => typeOf.ContainsKey(edge.From) && typeOf.ContainsKey(edge.To));
        Every(typeOf, node => edges.Any(edge => edge.To == node.Key) == (node.Value != "Start"));
        Every(typeOf.Where(node => node.Value == "Enemy"), node => groups.ContainsKey(node.Key));
        Every(groups.Values.SelectMany(group => group), member => Enemies.Any(enemy => enemy.Id == member.Key));
        Every(groups.Values, group => EnemyDifficultyRecord.FromCSV().Any(size => size.EnemyCount == group.Sum(member => (int)member.Value!)));
    }

    static JsonNode Json(string path) => JsonNode.Parse(Assets.Text(path))!;

    static IEnumerable<string?> ModelsOf(LevelGeometrySpec geometry) =>
    [
        geometry.StarDoor, geometry.MoonDoor, geometry.SunDoor, geometry.TreasureRoomDoor,
        .. geometry.OutsideDecorations.Select(decoration => decoration.Template),
        .. geometry.CorridorSets.SelectMany(set => set.FloorTileTemplates.Concat(set.WallTileTemplates).Concat(set.DecorationsFloor)),
    ];
}
