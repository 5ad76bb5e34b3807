/*
 * Pins down the JSON in which fights are exchanged with the server. The first two tests check the
 * exact text of a tick and a round trip through the many kinds of masteries, pet affixes and
 * actions. The others check what reading refuses: values whose type tag, shape or family is wrong.
 * Listed, a converter made for the last test, shows the settings that the serializer's own tests
 * do not choose.
 */
using System.Text.Json;
using CorvaneCore.FixedPoint;
using CorvaneCore.Random;
using Vantor.Backend.Services.Dotnet.Logic;
using Vantor.Backend.Services.Dotnet.Logic.Serialization;
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;
using Vantor.Combat.Replay;
using Vantor.Tests.Combat;

namespace Vantor.Tests.Backend;

public sealed class PayloadSerializerTests
{
    [Fact]
    public void A_tick_is_written_as_the_server_reads_it()
    {
        // Fixed-point numbers travel as raw integers in units of 1/65536: 1.5 becomes 98304 and -2
        // becomes -131072.
        var hero = new CombatEntityState(9, 2, new(Fp32.FromFloat(1.5f), Fp32.FromFloat(-2)));

        // The expected text is broken over two lines only for reading; the line ending is taken
        // out before the comparison.
        Assert.Equal(
            """
            {"number":1,"arguments":{"isEscaping":false,"spellMastery":{"type":"HealMastery","value":{"healAmount":27,"name":"Heal","manaCost":3}},
            "petActionArguments":null,"petAction":{}},"endState":{"players":[{"health":9,"mana":2,"position":{"x":98304,"y":-131072}}],"monsters":[]}}
            """.ReplaceLineEndings(""),
            PayloadSerializer.Serialize(new Tick(1, Fighters.Cast(new HealMastery(3, 27)), new([hero], []))));
    }

    [Fact]
    public void Every_kind_of_member_comes_back_as_it_was_written()
    {
        // Each weapon is paired with a different pet, so three fighters cover three masteries and
        // three affixes.
        CombatSpec[] fighters =
        [
            Fighters.Plain with { WeaponMastery = new SwordMastery(2), PetAffix = new TigerPetAffix(10), AffixesSpec = new() { DodgeChance = 0.1f } },
            Fighters.Plain with { WeaponMastery = new BowMastery(3, 1), PetAffix = new DragonPetAffix(1, 2, 3) },
            Fighters.Plain with { WeaponMastery = new StaffMastery(4), PetAffix = new PhoenixPetAffix(4, 5, 6) },
        ];
        TickArguments[] orders =
        [
            Fighters.Cast(new FireballMastery(4, 45, 9, 3)), Fighters.Cast(new LightningMastery(3, 112, 8, [0.3f, 0.6f])),
            Fighters.Cast(new InvisibilityMastery(3, 5)), Fighters.Send(new TigerPetAction(44, 5, 9, 0.9f, 1.2f, 1)),
            Fighters.Send(new DragonPetAction(3, 3, 10)), Fighters.Send(new PhoenixPetAction(2, 36, 10), isLastUsage: true),
        ];
        CombatEntitySpec[] side = [.. fighters.Select(spec => new CombatEntitySpec(spec, 9, 2, new(0.1f, -7), TargetType.Player, true))];
        SimulationState state = new([new(9, 2, new(Fp32.Half, Fp32.One))], []);
        // The same fighters stand on both sides, and the ticks are numbered from 1 to 6, one for
        // each order.
        string text = PayloadSerializer.Serialize(
            new SimulationSteps(new(10, side, side, true, new SystemRandomSpec(5)), [.. orders.Select((order, i) => new Tick(i + 1, order, state))]));

        // Compares texts and not objects, so members need no equality of their own. Something lost
        // in reading would be missing or different when it is written again.
        Assert.Equal(text, PayloadSerializer.Serialize(PayloadSerializer.Deserialize<SimulationSteps>(text)));
    }

    /// <summary>
    /// Each case stops the reader one step further on: at the opening brace, the first property,
    /// the tag's text, the second property and the closing brace. Type must come before value, so
    /// the second case fails although it has both.
    /// </summary>
    [Theory]
    [InlineData("""[]""", "Expected start of object")]
    [InlineData("""{"value":{},"type":"StaticRandomSpec"}""", "Expected property type")]
    [InlineData("""{"type":"","value":{}}""", "Expected non-empty type name")]
    [InlineData("""{"type":"StaticRandomSpec"}""", "Expected property name")]
    [InlineData("""{"type":"StaticRandomSpec","value":{},"more":1}""", "Expected end of object")]
    public void A_tagged_value_must_have_exactly_its_shape(string text, string error) =>
        Assert.Equal(error, Assert.Throws<JsonException>(() => PayloadSerializer.Deserialize<ICorvaneRandomSpec>(text)).Message);

    /// <summary>
    /// SwordMastery is a real type, but a weapon's and not a spell's, so the tag must not be able
    /// to create it.
    /// </summary>
    [Fact]
    public void A_tag_can_only_name_a_member_of_its_own_family() =>
        Assert.Throws<ArgumentOutOfRangeException>(
            () => PayloadSerializer.Deserialize<SpellMastery>("""{"type":"SwordMastery","value":{"level":1}}"""));

    /// <summary>
    /// The order is free: the last case gives y before x, and only z is refused. With both missing,
    /// x is the one reported.
    /// </summary>
    [Theory]
    [InlineData("""{}""", "Property x is missing")]
    [InlineData("""{"x":1}""", "Property y is missing")]
    [InlineData("""{"y":1,"x":2,"z":3}""", "Unexpected property z")]
    public void A_vector_has_both_its_numbers_and_nothing_else(string text, string error) =>
        Assert.Equal(error, Assert.Throws<JsonException>(() => PayloadSerializer.Deserialize<Fp32Vector2>(text)).Message);

    [Fact]
    public void A_converter_may_list_its_family_and_tag_it_by_full_names()
    {
        JsonSerializerOptions options = new() { Converters = { new Listed(typeof(SwordMastery)) } };

        string text = JsonSerializer.Serialize<WeaponMastery>(new SwordMastery(2), options);

        Assert.Contains(typeof(SwordMastery).FullName!, text);
        Assert.Equal(new SwordMastery(2), JsonSerializer.Deserialize<WeaponMastery>(text, options));
        // Changing the tag names StaffMastery, which is a WeaponMastery as well but not in the
        // list, so belonging to the family is not enough.
        Assert.Throws<ArgumentOutOfRangeException>(() => JsonSerializer.Deserialize<WeaponMastery>(text.Replace("Sword", "Staff"), options));
        // A type from outside the family is turned down when the converter is made, before
        // anything is read.
        Assert.Throws<ArgumentException>(() => new Listed(typeof(HealMastery)));
    }

    /// <summary>
    /// Takes the allowed types from the caller and tags them with their full names, namespace
    /// included.
    /// </summary>
    sealed class Listed(params Type[] types) : PolymorphicJsonConverter<WeaponMastery>(types, useFullName: true);
}
