using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.LevelGenerator;

/// <summary>A mission graph and its enemies, written by hand into a file of content/Levels. Only where the rooms lie is left to the seed.</summary>
public sealed record PredefinedLevelData(LevelGraph Graph, EnemyMapping Enemies)
{
    static readonly JsonSerializerOptions Options = new() { WriteIndented = true, Converters = { new JsonStringEnumConverter() } };

    public static PredefinedLevelData Create(LevelGraph graph, EnemyMapping enemies) => new(graph, enemies);

    /// <param name="path">In the content, without its ending.</param>
    public static PredefinedLevelData Load(string path) => Game.Current.Assets.ParseDispensable($"{path}.json", Deserialize);

    /// <summary>Reads a level, or a bare graph without enemies.</summary>
    public static PredefinedLevelData Deserialize(string text)
    {
        PredefinedLevelDAO? level = JsonSerializer.Deserialize<PredefinedLevelDAO>(text, Options);
        if (level?.Graph is null)
            return Create(LevelGraph.FromDAO(JsonSerializer.Deserialize<GraphDAO>(text, Options)), new());
        Dictionary<string, EnemyGroup> enemies = level.Enemies?.EnemiesInLevel ?? throw new JsonException("A level needs \"enemies\".");
        return Create(LevelGraph.FromDAO(level.Graph), EnemyMapping.FromDictionary(enemies));
    }

    /// <summary>The text of a file; a grown level is a good start for a hand-made one.</summary>
    public string Serialize() =>
        JsonSerializer.Serialize(new PredefinedLevelDAO(GraphDAO.FromGraph(Graph), EnemyMappingDAO.FromMapping(Enemies)), Options);

    sealed record PredefinedLevelDAO(
        [property: JsonPropertyName("graph")] GraphDAO? Graph, [property: JsonPropertyName("enemies")] EnemyMappingDAO? Enemies);
}
