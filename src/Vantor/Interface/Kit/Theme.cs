using Vantor.GameData;

namespace Vantor.Interface.Kit;

/// <summary>The colours, distances and timing that make all screens one game. A screen has none of its own.</summary>
public static class Theme
{
    /// <summary>Between things that belong together.</summary>
    public const float Near = 8;

    /// <summary>Between cards, rows and buttons.</summary>
    public const float Gap = 16;

    /// <summary>From the edge of a card to what is on it.</summary>
    public const float Inner = 20;

    /// <summary>Between the parts of a screen, and from the edge of the screen.</summary>
    public const float Far = 32;

    /// <summary>The height of the HUD's row at the top of the screen. Signs and numbers of the world stay below it.</summary>
    public const float TopRow = 130;

    /// <summary>The height of the row of spells at the foot of the screen. Nobody fights behind it.</summary>
    public const float SpellRow = 180;

    public static Colour Ink { get; } = Colour.FromRgb(0x150d29);
    public static Colour Night { get; } = Colour.FromRgb(0x1d1540);
    public static Colour Plum { get; } = Colour.FromRgb(0x3b2c74);
    public static Colour Violet { get; } = Colour.FromRgb(0x5b4a94);
    public static Colour Gold { get; } = Colour.FromRgb(0xffd166);
    public static Colour Parchment { get; } = Colour.FromRgb(0xfff3d6);
    public static Colour Muted { get; } = Colour.FromRgb(0xbdb0e2);

    /// <summary>Text on gold and on parchment.</summary>
    public static Colour Brown { get; } = Colour.FromRgb(0x4a2a1a);

    /// <summary>Text on what is switched off.</summary>
    public static Colour Faint { get; } = Muted.WithAlpha(0.7f);

    /// <summary>The tint of an icon that is switched off.</summary>
    public static Colour Dimmed { get; } = Colour.FromRgb(0x6a5c96);

    /// <summary>Lies over the game behind a popup.</summary>
    public static Colour Shade { get; } = Ink.WithAlpha(0.62f);

    public static Colour Good { get; } = Colour.FromRgb(0x7ce38b);
    public static Colour Bad { get; } = Colour.FromRgb(0xff7a7a);
    public static Colour Health { get; } = Colour.FromRgb(0xf0405a);
    public static Colour Mana { get; } = Colour.FromRgb(0x4b9bff);
    public static Colour ManaText { get; } = Colour.FromRgb(0xa8d8ff);
    public static Colour Experience { get; } = Colour.FromRgb(0x5fe8bd);

    /// <summary>The banner of a story that has no colour of its own.</summary>
    public static Colour Story { get; } = Colour.FromRgb(0x8a4fb0);

    /// <summary>The five steps of difficulty, from very easy to very hard.</summary>
    public static IReadOnlyList<Colour> Bands { get; } = [.. new[] { 0x7fd66b, 0xbfd94e, 0xf2c94c, 0xf2994a, 0xeb5757 }.Select(Colour.FromRgb)];

    // The interface keeps moving while the world stands still.
    public static Motion Fade { get; } = new(0.12f, Ease.Linear, Unscaled: true);
    public static Motion Darken { get; } = new(0.2f, Unscaled: true);
    public static Motion Pop { get; } = new(0.26f, Ease.OutBack, Unscaled: true);
    public static Motion Count { get; } = new(0.9f, Motions.Settle, Unscaled: true);

    public static Colour Of(Rarity rarity) => Colour.FromRgb(rarity switch
    {
        Rarity.Legendary => 0xffc04a,
        Rarity.Epic => 0xd79bff,
        Rarity.Rare => 0x7cc4ff,
        _ => 0xd5ddf0,   // also a ring without any affix, which is less than common
    });

    /// <summary>What a bar has just lost.</summary>
    public static Colour TrailOf(Colour bar) => bar.Mix(Parchment, 0.65f);
}
