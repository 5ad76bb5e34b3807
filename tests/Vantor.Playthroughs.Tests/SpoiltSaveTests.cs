/*
 * Damages a veteran's save one member at a time and checks that the game still starts with him and
 * that the bot can go on. SaveVeteran writes the sound save and returns the JSON of its two
 * halves, Spoil yields a changed text for each member, Store puts it on the disk and Load starts
 * the game with it. Faults are gathered rather than thrown, so one case reports all the members
 * that fail.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Vantor.App;
using Vantor.Bot;
using Vantor.Bot.Lives;
using Vantor.Hero;
using Vantor.Prototypes;

namespace Vantor.Playthroughs.Tests;

/// <summary>Each member of a late hero's save gets a senseless value in turn, under a right checksum and beside a sound backup.</summary>
public sealed class SpoiltSaveTests : IDisposable
{
    /// <summary>
    /// The order counts: SaveVeteran returns its texts in it, and the test uses a text's index to
    /// find the key to store it under.
    /// </summary>
    static readonly string[] Halves = [StartUp.SaveKeyPrefix + "_characterData", StartUp.SaveKeyPrefix + "_inventory"];
    /// <summary>
    /// Each start made here sets the clock to this moment, so the outcome doesn't depend on the day
    /// of the test.
    /// </summary>
    static readonly DateTimeOffset Eve = new(2020, 1, 1, 17, 59, 0, TimeSpan.Zero);

    readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("vantor-spoilt");

    string SavePath => Path.Combine(_data.FullName, "preferences.json");

    public void Dispose() => _data.Delete(recursive: true);

    [Theory]
    [InlineData("null", "null")]
    [InlineData("[{}]", "\"many\"")]
    [InlineData("0", "0")]
    [InlineData("-5", "-9000000000000000000")]
    [InlineData("2147483647", "9000000000000000000")]
    public void The_hero_is_still_there_and_runs_his_errands(string value, string valueForTimes)
    {
        string[] sound = SaveVeteran();
        // Read only after the game in SaveVeteran has closed, so these are the bytes it left
        // behind. Each case starts from them.
        byte[] file = File.ReadAllBytes(SavePath);
        HashSet<string> played = [];
        List<string> faults = [];
        int saves = 0;

        foreach ((int half, string text) in sound.Index())
        {
            // A member whose path contains "Time" gets the other value, so that times can be given
            // numbers beyond the range of an int.
            foreach ((string member, string spoilt) in Spoil(text, name => name.Contains("Time") ? valueForTimes : value))
            {
                saves++;
                Store(file, Halves[half], spoilt);
                try
                {
                    // Many fall back on the same backup, with which the errands need to be run only once.
                    if (played.Add(Load()))
                        new Life(Temper.Careful, seed: 1, _data.FullName).PlayUntil(() => true);
                }
                catch (Exception fault)
                {
                    faults.Add($"{member}: {fault.Message}");
                }
            }
        }

        TestContext.Current.TestOutputHelper!.WriteLine($"{saves} saves, {played.Count} heroes, {faults.Count} faults");
        // The lower bound on the saves keeps the test from passing when Spoil finds hardly
        // anything to change.
        Assert.True(saves > 90 && faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>The text with one member changed, for each member. The first entry of a list stands for all.</summary>
    static IEnumerable<(string Member, string Text)> Spoil(string text, Func<string, string> valueFor)
    {
        // Has no end of its own; it stops when no member is left at this place.
        for (int place = 0; ; place++)
        {
            // Parsed afresh each time, because the replacement below alters the tree and changes
            // would otherwise pile up.
            JsonNode root = JsonNode.Parse(text)!;
            if (MembersOf(root).ElementAtOrDefault(place) is not { } member)
                yield break;
            // Must be read before the replacement, which cuts the member off from its parents and
            // so from its path.
            string path = member.GetPath();
            member.ReplaceWith(JsonNode.Parse(valueFor(path)));
            yield return (path, root.ToJsonString());
        }

        // Walks depth first and gives each container before its contents, but not the root. For
        // {"a":[1,2],"b":3} the paths are $.a, $.a[0] and $.b.
        static IEnumerable<JsonNode> MembersOf(JsonNode node) => (node.GetValueKind() switch
        {
            JsonValueKind.Object => node.AsObject().Select(member => member.Value!),
            JsonValueKind.Array => node.AsArray().Take(1).Select(entry => entry!),
            _ => [],
        }).SelectMany(member => MembersOf(member).Prepend(member));
    }

    string[] SaveVeteran()
    {
        using HeadlessGame game = Start();
        PlayerState.SaveAsOne(() =>
        {
            CharacterData hero = SampleHero.Veteran.Apply();
            hero.RerollShopItems();
            hero.GetPetFeedingData();
        });
        return [.. Halves.Select(key => game.Preferences.Text(key))];
    }

    /// <summary>
    /// Removes what the case before left, lays down the sound file and its backup, and only then
    /// changes one key. The change goes through Preferences, so the file is written the way the
    /// game writes it.
    /// </summary>
    void Store(byte[] sound, string key, string text)
    {
        Array.ForEach(_data.GetFiles(), file => file.Delete());
        File.WriteAllBytes(SavePath, sound);
        File.WriteAllBytes(SafeFile.BackupOf(SavePath), sound);
        var file = new Preferences(SavePath);
        file.Set(key, text);
        file.Save();
    }

    /// <summary>Returns what the start has made of the save.</summary>
    string Load()
    {
        using HeadlessGame game = Start();
        // Tells the veteran from a hero who has been started anew.
        Assert.True(PlayerState.CharacterData.FirstLaunchCompleted, "The hero is lost.");
        return string.Concat(Halves.Select(key => game.Preferences.Text(key)));
    }

    /// <summary>
    /// The caller must dispose the game before the next one opens the same folder.
    /// </summary>
    HeadlessGame Start()
    {
        HeadlessGame game = Game.Headless(TestScenes.Setup with { DataFolder = _data.FullName });
        game.Now = Eve;
        PlayerState.InitialiseWithPlayerPrefs(StartUp.SaveKeyPrefix);
        return game;
    }
}
