/*
 * Keeps one JSON file for each life, named by temper and seed, so that Batch can ask for a life
 * before playing it. Add files a finished life, and ReadAll hands all of them to the tables.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor.Bot.Lives;

/// <summary>A folder with a file for each life, which several batches may fill at once.</summary>
sealed class Archive(string folder)
{
    static readonly JsonSerializerOptions Format = new() { Converters = { new JsonStringEnumConverter() } };

    readonly DirectoryInfo _folder = Directory.CreateDirectory(folder);

    public LifeReport[] ReadAll() => [.. _folder.EnumerateFiles("*.json").Select(file => Read(file.FullName))];

    public bool HasWholeLife(Temper temper, int seed) => PathOf(temper.Name, seed) is var path && File.Exists(path) && Read(path).Stop is null;

    public void Add(LifeReport life)
    {
        // The draft ends in ".json.new", which the pattern of ReadAll passes over, so a
        // half-written life is never read as a whole one.
        string path = PathOf(life.Temper, life.Seed), draft = path + ".new";
        File.WriteAllText(draft, JsonSerializer.Serialize(life, Format));
        File.Move(draft, path, overwrite: true);
    }

    static LifeReport Read(string path) => JsonSerializer.Deserialize<LifeReport>(File.ReadAllText(path), Format)!;

    string PathOf(string temper, int seed) => Path.Combine(_folder.FullName, $"{temper}-{seed}.json");
}
