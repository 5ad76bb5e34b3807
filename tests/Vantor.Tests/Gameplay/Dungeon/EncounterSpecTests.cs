/*
 * Checks how encounter specs are read from JSON pools and how they describe themselves in text.
 * Parsed specs are compared by value with ones built by hand, in order.
 */
using Vantor.Gameplay.Encounters.Specs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class EncounterSpecTests
{
    [Fact]
    public void A_pool_keeps_its_options_and_their_specs_in_order()
    {
        var pools = EncounterSpec.ParsePools("""
            { "Vault": [ [ { "Item": { "Id": "Sun Key" } }, { "Gate": { "story": "GoldenDoor", "OverrideSkillCheckDifficultyBash": 40 } } ], [] ] }
            """);

        // The empty second option must survive as an empty list; dropping it would change the
        // number of options in the pool.
        Assert.Equal(
            [[new ItemEncounterSpec("Sun Key"), new GateEncounterSpec("GoldenDoor", OverrideSkillCheckDifficultyBash: 40)], []],
            pools["Vault"]);
    }

    /// <summary>
    /// An unknown kind stops the parsing with an exception instead of being skipped.
    /// </summary>
    [Fact]
    public void A_kind_that_pools_do_not_know_is_refused() =>
        Assert.Throws<KeyNotFoundException>(() => EncounterSpec.ParsePools("""{ "Zoo": [ [ { "Pet": { "Level": 1 } } ] ] }"""));

    [Fact]
    public void Specs_say_in_a_log_what_they_hold()
    {
        Assert.Equal(
            "2x a + 1x b, asleep: True",
            new EnemyEncounterSpec(new Dictionary<string, int> { ["a"] = 2, ["b"] = 1 }, true, null).ToString());
        // The lowest and highest number of coins are joined into one range.
        Assert.Equal(
            "Resource 'Chest 1' (Chest) gives Health: -5 Coins: 3-7",
            new ResourceEncounterSpec("Chest 1", Health: -5, MinCoin: 3, MaxCoin: 7, TemplateName: "Chest").ToString());
    }
}
