/*
 * Checks the older helpers against a headless game: the stored player id and its change event, the
 * dictionary handed to Android as text pairs, and a quit that only minimises.
 */
using KVR;
using KVR.AppQuitter;

namespace Tessary.Platform.Tests.OlderLibrary;

public sealed class HelperTests : PlatformTest
{
    [Fact]
    public void The_player_id_is_stored_when_it_changes_and_cannot_be_emptied()
    {
        int changes = 0;
        PlayerProfile.PlayerIdChanged += () => changes++;
        Assert.Equal("", PlayerProfile.PlayerId);

        // Only the first "abc" counts as a change: the second equals the stored id, and "" is
        // refused, so changes stays at 1.
        foreach (string id in new[] { "abc", "abc", "" })
            PlayerProfile.PlayerId = id;

        Assert.Equal((1, "abc", "abc"), (changes, PlayerProfile.PlayerId, Game.Preferences.Text("KVR.Core.PlayerProfile.PlayerId")));
    }

    /// <summary>
    /// Null values, empty values and empty keys are dropped, so of four entries only "a" is left,
    /// its number 1 turned into text.
    /// </summary>
    [Fact]
    public void A_native_map_has_no_empty_entries() => Assert.Equal(
        [new("a", "1")],
        AndroidUtils.HashMapFromDictionary(new Dictionary<string, object?> { ["a"] = 1, ["b"] = null, [""] = 2, ["c"] = "" }).ToList());

    [Fact]
    public void Quitting_only_minimises()
    {
        QuitUtil.Quit();

        Assert.True(Game.State<Display>() is { IsToMinimise: true, IsToClose: false });
    }
}
