using System.Globalization;

namespace CorvaneCore.SystemExtensions;

/// <summary>Takes a flags value apart.</summary>
public static class EnumExtensions
{
    public static int GetFlagsCount<T>(this T flags) where T : struct, Enum => int.PopCount(Bits(flags));

    /// <summary>The named members whose bits are all set, in ascending order, without the one for zero.</summary>
    public static IEnumerable<T> AsEnumerableFlags<T>(this T flags) where T : struct, Enum =>
        Enum.GetValues<T>().Where(member => Bits(member) != 0 && flags.HasFlag(member));

    static int Bits<T>(T flags) where T : struct, Enum => Convert.ToInt32(flags, CultureInfo.InvariantCulture);
}
