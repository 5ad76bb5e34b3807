/*
 * Pins down the fixed-point type Fp32 by its raw integers, where 65536 stands for 1.0. Most cases
 * go in through FromRaw and compare RawValue, so a change of one unit in rounding or saturation
 * fails. The tests go from arithmetic through roots, rounding and conversions to texts and
 * vectors.
 */
using System.Globalization;
using CorvaneCore.FixedPoint;

namespace CorvaneCore.Tests.FixedPoint;

public class Fp32Tests
{
    /// <summary>
    /// Min is the negative of Max, one above int.MinValue. Arithmetic saturates at Min, while some
    /// conversions below do give int.MinValue.
    /// </summary>
    const int One = 65536, Max = int.MaxValue, Min = -int.MaxValue;

    [Theory]
    [InlineData(Max, '+', 1, Max)]
    [InlineData(Min, '+', -1, Min)]
    [InlineData(Min, '-', 1, Min)]
    [InlineData(One, '-', Min, Max)]
    [InlineData(Max, '*', 2 * One, Max)]
    [InlineData(Min, '*', 2 * One, Min)]
    [InlineData(Min, '*', Min, Max)]
    [InlineData(-1, '*', One / 2, -1)]
    [InlineData(1, '*', One / 2, 0)]
    [InlineData(One, '/', 3 * One, 21845)]
    [InlineData(2 * One, '/', 3 * One, 43691)]
    [InlineData(-One, '/', 3 * One, -21845)]
    [InlineData(7 * One, '/', 2 * One, 7 * One / 2)]
    [InlineData(One, '/', 0, Max)]
    [InlineData(-One, '/', 0, Min)]
    [InlineData(0, '/', 0, Max)]
    [InlineData(Max, '/', -1, Min)]
    public void Arithmetic_rounds_and_saturates_bit_for_bit(int left, char operation, int right, int expected)
    {
        (Fp32 a, Fp32 b) = (Fp32.FromRaw(left), Fp32.FromRaw(right));

        // Products of half a unit go down: raw 1 times 0.5 gives 0, and raw -1 gives -1. Quotients
        // go to the nearest: 2 / 3 is 43690.67 units and gives 43691. Division by zero gives Min
        // for a negative dividend, otherwise Max, also for 0 / 0.
        Fp32 result = operation switch { '+' => a + b, '-' => a - b, '*' => a * b, _ => a / b };

        Assert.Equal(expected, result.RawValue);
    }

    [Fact]
    public void Quotients_are_rounded_exactly_below_a_divisor_of_16_and_within_one_unit_above()
    {
        var random = new System.Random(1);
        for (int i = 0; i < 100_000; i++)
        {
            // The random shifts mix small and large magnitudes. Adding 1 rules out a zero divisor
            // and can't overflow, because Next() stays below int.MaxValue.
            int dividend = random.Next() >> random.Next(24), divisor = (random.Next() >> random.Next(24)) + 1;
            // Computes twice the quotient, adds one and halves, which rounds to the nearest: for 1
            // / 3, 43690 + 1 halved is 21845. The long keeps the product from overflowing.
            long exact = ((long)dividend * One * 2 / divisor + 1) / 2;
            int slack = divisor < 16 * One ? 0 : 1;
            // Larger quotients would saturate and say nothing about rounding.
            if (exact < Max)
                Assert.InRange((Fp32.FromRaw(dividend) / Fp32.FromRaw(divisor)).RawValue, exact - slack, exact + slack);
        }
    }

    [Theory]
    [InlineData(-One, 0)]
    [InlineData(One / 4, One / 2)]
    [InlineData(2 * One, 92682)]
    [InlineData(25 * One, 5 * One)]
    [InlineData(Max, 11863283)]
    public void Square_roots(int raw, int expected) => Assert.Equal(expected, Fp32.FromRaw(raw).Sqrt().RawValue);

    /// <summary>
    /// Halves go towards positive infinity, so -1.5 becomes -1. 32767.5 and -32767.9 would round to
    /// 32768 and -32768, which lie outside the range, so the integer part stays at 32767 and
    /// -32767.
    /// </summary>
    [Theory]
    [InlineData(2.5, 3)]
    [InlineData(-0.5, 0)]
    [InlineData(-1.5, -1)]
    [InlineData(32767.5, 32767)]
    [InlineData(-32767.9, -32767)]
    public void Halves_round_up_within_the_range(double value, int expected) => Assert.Equal(expected, ((Fp32)value).Round().ToInt());

    [Fact]
    public void A_fraction_is_rounded_where_a_float_is_cut_off()
    {
        // 0.3 is 19660.8 units: Fraction rounds up to 19661, FromFloat cuts to 19660.
        Assert.Equal((19661, 19660), (Fp32.Fraction(3, 10).RawValue, Fp32.FromFloat(0.3f).RawValue));
        Assert.Equal(33, Fp32.Fraction(1, 2000).RawValue);
        Assert.Equal((Fp32.MaxIntegral, Fp32.MaxValue), (Fp32.Fraction(40000, 1), Fp32.Fraction(1, 0)));
    }

    /// <summary>
    /// Here the value wraps instead of saturating: 40000 - 65536 = -25536.
    /// </summary>
    [Fact]
    public void An_integer_counts_with_its_low_16_bits() => Assert.Equal(-25536, (Fp32.One * 40000).ToInt());

    [Theory]
    [InlineData(1e9f, Max)]
    [InlineData(-1e9f, int.MinValue)]
    [InlineData(float.PositiveInfinity, int.MinValue)]
    [InlineData(float.NaN, 0)]
    public void Floats_beyond_the_range(float value, int expected) => Assert.Equal(expected, Fp32.FromFloat(value).RawValue);

    /// <summary>
    /// Leading blanks, a comma as decimal sign and trailing letters are accepted, and a text
    /// without a number gives 0. In "32767.999999" the fraction rounds up to a whole 65536 units,
    /// which carries the raw value past int.MaxValue to int.MinValue.
    /// </summary>
    [Theory]
    [InlineData("  -1,5xyz", -One * 3 / 2)]
    [InlineData("+.25", One / 4)]
    [InlineData("3.", 3 * One)]
    [InlineData("abc", 0)]
    [InlineData("0.123456789", 8091)]
    [InlineData("99999999999999", Max)]
    [InlineData("-40000", Min)]
    [InlineData("32767.999999", int.MinValue)]
    public void Parsing_takes_what_it_can(string text, int expected) => Assert.Equal(expected, Fp32.Parse(text).RawValue);

    /// <summary>
    /// The exact text cuts after seven decimals: one unit is 0.00001525..., written 0.0000152. The
    /// friendly one rounds to one decimal, 2.25 to 2.3, and leaves the decimal out only for whole
    /// numbers.
    /// </summary>
    [Theory]
    [InlineData(1, "0.0000152fp32", "0.0")]
    [InlineData(-One * 3 / 2, "-1.5000000fp32", "-1.5")]
    [InlineData(One * 9 / 4, "2.2500000fp32", "2.3")]
    [InlineData(2 * One, "2.0000000fp32", "2")]
    [InlineData(Max, "32767.9999847fp32", "32768.0")]
    [InlineData(Min, "-32767.9999847fp32", "-32768.0")]
    public void Texts_for_logs_and_for_players(int raw, string exact, string friendly)
    {
        Assert.Equal(exact, Fp32.FromRaw(raw).ToString());
        Assert.Equal(friendly, Fp32.FromRaw(raw).ToString(null, CultureInfo.InvariantCulture));
    }

    [Fact]
    public void Vectors_and_sums_saturate_step_by_step()
    {
        Assert.Equal(5, new Fp32Vector2(3, 4).Length());
        // 200 squared exceeds the range and saturates, so the length is the root of Max, about
        // 181.02, and not 200.
        Assert.Equal(11863283, new Fp32Vector2(200, 0).Length().RawValue);
        Assert.Equal(new(Fp32.MaxValue, Fp32.MinValue), new Fp32Vector2(1, -1) / 0);
        // The order matters: Max + Max stays at Max and then loses 1, while a leading -1 is
        // swallowed by the later saturation.
        Assert.Equal(Fp32.MaxValue - 1, new[] { Fp32.MaxValue, Fp32.MaxValue, -1 }.Sum(value => value));
        Assert.Equal(Fp32.MaxValue, new[] { -1, Fp32.MaxValue, Fp32.MaxValue }.Sum(value => value));
        Assert.Equal(new(Fp32.MaxValue), Fp32Vector2.Zero / 0);
    }

    [Fact]
    public void A_vector_is_written_with_all_its_decimals() =>
        Assert.Equal("X: 1.5000000fp32, Y: -2.0000000fp32", new Fp32Vector2((Fp32)1.5f, -2).ToString());
}
