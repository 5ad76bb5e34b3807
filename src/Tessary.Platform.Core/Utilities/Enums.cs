/*
 * Lists an enumeration's values in unsigned order, aliases repeated.
 */
namespace Tessary.Platform.Utilities;

/// <summary>Enumerations as sequences.</summary>
public static class Enums
{
    public static IEnumerable<T> AllValues<T>() where T : struct, Enum => Enum.GetValues<T>();
}
