/*
 * Pins down small value rules that need neither server nor connection: when errors are equal, how
 * they print, how names and times are converted, and how custom fields become typed objects.
 */
using System.Text.Json;
using Tessary.Platform.Metagame;
using Tessary.Platform.Metagame.Abstractions.Content;
using Tessary.Platform.Metagame.Utils;

namespace Tessary.Platform.Tests.Metagame;

public sealed class RecordTests
{
    [Fact]
    public void Errors_with_the_same_entries_are_one_in_a_set()
    {
        Dictionary<string, object?>?[] metadata = [new() { ["a"] = 1 }, new() { ["a"] = 1 }, new() { ["a"] = 2 }, new() { ["b"] = 1 }, [], null];

        // Only the first two maps are equal, which leaves five of six; an empty map and a missing
        // one count as different.
        Assert.Equal(5, metadata.Select(map => new MetagameError("404", "Gone", map)).ToHashSet().Count);
    }

    [Fact]
    public void Errors_read_well_in_the_log()
    {
        // The errors were never thrown, so no stack trace follows the exception's name and
        // message.
        Assert.Equal(
            "MetagameConnectionError: Code=TBD, Exception=Tessary.Platform.Metagame.MetagameConnectionError: M",
            $"{new MetagameConnectionError("TBD", "M")}");
        Assert.Equal(
            "MetagameServerError: Code=409, Metadata={by: Wren}, Exception=Tessary.Platform.Metagame.MetagameServerError",
            $"{new MetagameServerError(new MetagameError("409", null, new Dictionary<string, object?> { ["by"] = "Wren" }))}");
    }

    /// <summary>
    /// The first capital gets no underscore and a digit begins no word. An underscore already in
    /// the name is kept, so one before a capital becomes two.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("A", "a")]
    [InlineData("ID", "i_d")]
    [InlineData("Version2", "version2")]
    [InlineData("Config_Name", "config__name")]
    public void Every_capital_begins_a_word(string name, string spelt) => Assert.Equal(spelt, SnakeCaseContractResolver.ToSnakeCase(name));

    [Fact]
    public void A_timestamp_ignores_the_time_zone() => Assert.Equal(1500, new DateTime(1970, 1, 1, 0, 0, 1, 500, DateTimeKind.Local).Timestamp());

    [Fact]
    public void Custom_fields_fill_the_properties_that_they_name()
    {
        var item = new Item { CustomFields = JsonSerializer.Deserialize<Dictionary<string, object?>>("""{"runes":["ice"],"colour":"red"}""") };
        // A boxed long next to the JsonElement values from the parser: both must convert. The
        // lower-case keys find Level and Runes, while "colour" matches nothing and is ignored.
        item.CustomFields!["level"] = 3L;

        Sword sword = item.GetItemAs<Sword>();

        Assert.Equal((3, "ice"), (sword.Level, Assert.Single(sword.Runes)));
        item.CustomFields["level"] = "high";
        Assert.Throws<JsonException>(item.GetItemAs<Sword>);
    }

    sealed class Sword
    {
        public int Level { get; set; }
        public string[] Runes { get; set; } = [];
    }
}
