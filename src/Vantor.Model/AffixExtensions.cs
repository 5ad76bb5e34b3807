using CorvaneCore.SystemExtensions;

namespace Vantor.Model;

/// <summary>Counts and lists the affixes of the older model.</summary>
public static class AffixExtensions
{
    public static int GetCount(this AffixFlags flags) => flags.GetFlagsCount();

    public static IEnumerable<AffixFlags> AsEnumerable(this AffixFlags flags) => flags.AsEnumerableFlags();
}
