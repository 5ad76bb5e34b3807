namespace Vantor.Interface.Kit;

/// <summary>The keys that mean the same on every screen, for <see cref="Element.Keys"/>.</summary>
public static class Shortcuts
{
    public static IReadOnlyList<Key> Confirm { get; } = [Key.Enter, Key.Space];
    public static IReadOnlyList<Key> Cancel { get; } = [Key.Escape];

    /// <summary>For the only way out of a screen.</summary>
    public static IReadOnlyList<Key> GoOn { get; } = [.. Confirm, .. Cancel];

    /// <summary>As it is printed on the key.</summary>
    public static string NameOf(Key key) => key switch
    {
        >= Key.Digit0 and <= Key.Digit9 => $"{key - Key.Digit0}",
        Key.Escape => "Esc",
        _ => key.ToString(),
    };
}
