/*
 * Pins the text that analytics gets from protobuf values and messages. One table drives ParseField
 * over single values, each taken both alone and nested; the other tests pass whole messages to
 * ToStringMap, ParseMessage and GetProtoName. The tests share only that read-only table and need
 * no platform.
 */
using Catalog.Dynamicoffers;
using Catalog.Modules.Store;
using Catalog.Modules.Wallet;
using Google.Protobuf;
using Google.Protobuf.Collections;
using Google.Protobuf.WellKnownTypes;
using Tessary.Platform.Analytics;

namespace Tessary.Platform.Tests.Analytics;

public sealed class FlatteningTests
{
    /// <summary>
    /// Alone is the text with isNested false, Nested with it true, and null means that the value is
    /// left out as a default. Nesting adds quotes to strings, bytes and timestamps, but quotes
    /// inside a string stay unescaped. An empty list or map has no text, while an empty message
    /// still has one.
    /// </summary>
    static readonly (object Value, string? Alone, string? Nested)[] Values =
    [
        ("say \"hi\"", "say \"hi\"", "\"say \"hi\"\""),
        (-7L, "-7", "-7"),
        (ulong.MaxValue, "18446744073709551615", "18446744073709551615"),
        (19.99, "19.99", "19.99"),
        (0.1f, "0.1", "0.1"),
        (true, "true", "true"),
        (ByteString.CopyFrom(1, 2), "AQI=", "\"AQI=\""),
        (new Timestamp { Seconds = 86400, Nanos = 5_000_000 }, "1970-01-02T00:00:00.005Z", "\"1970-01-02T00:00:00.005Z\""),
        (new Struct(), "{ }", "{ }"),
        (new Transaction(), "{}", "{}"),
        (new RepeatedField<long> { 0, 1 }, "[0,1]", "[0,1]"),
        (new RepeatedField<string> { "", "b" }, """["","b"]""", """["","b"]"""),
        (new MapField<int, bool> { [2] = false, [1] = true }, """{"2":false,"1":true}""", """{"2":false,"1":true}"""),
        (false, null, null),
        (0u, null, null),
        (-0.0, null, null),
        ("", null, null),
        (ByteString.Empty, null, null),
        (new RepeatedField<string>(), null, null),
        (new MapField<string, long>(), null, null),
    ];

    [Fact]
    public void Each_kind_of_value_has_its_text_and_defaults_have_none()
    {
        static string? TextOf(object value, bool isNested) =>
            ProtobufOsselParser.ParseField(value, new Empty(), null, ignoreDefaultValues: true, isNested, forceAddQuotes: false);

        Assert.All(Values, row => Assert.Equal((row.Alone, row.Nested), (TextOf(row.Value, isNested: false), TextOf(row.Value, isNested: true))));
    }

    [Fact]
    public void Choices_go_by_the_names_of_their_schema_and_one_without_a_name_by_its_number()
    {
        // Cardinality declares no 9, so the number itself becomes the text. The fields left unset
        // must not show up, and the keys keep the schema's spelling, type_url.
        var field = new Field { Kind = Field.Types.Kind.TypeInt64, Cardinality = (Field.Types.Cardinality)9, TypeUrl = "u" };

        Assert.Equal([new("kind", "TYPE_INT64"), new("cardinality", "9"), new("type_url", "u")], ProtobufOsselParser.ToStringMap(field).ToList());
        Assert.Equal("""{"kind":"TYPE_INT64"}""", ProtobufOsselParser.ParseMessage(new Field { Kind = field.Kind }));
    }

    [Fact]
    public void Free_metadata_keeps_the_form_of_its_own_runtime()
    {
        // The Struct's text has spaces after its braces and colons, unlike the compact form that
        // ParseMessage gives other messages.
        var offer = new OfferDisplayed { Metadata = new() { Fields = { ["tier"] = Value.ForNumber(2), ["tag"] = Value.ForString("new") } } };

        Assert.Equal("""{ "tier": 2, "tag": "new" }""", ProtobufOsselParser.ToStringMap(offer)["metadata"]);
    }

    [Fact]
    public void No_message_has_neither_a_name_nor_parameters_and_an_empty_one_only_a_name()
    {
        Assert.Equal("", ProtobufOsselParser.GetProtoName(null));
        Assert.Empty(ProtobufOsselParser.ToStringMap(null));
        Assert.Equal("catalog.modules.store.PurchaseInfo", ProtobufOsselParser.GetProtoName(new PurchaseInfo()));
        Assert.Empty(ProtobufOsselParser.ToStringMap(new PurchaseInfo()));
    }
}
