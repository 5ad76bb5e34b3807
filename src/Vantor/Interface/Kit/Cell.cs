using Vantor.GameData;

namespace Vantor.Interface.Kit;

/// <summary>The square that holds an item, a fish, a bait, a book or a pet, in the colour and shape of its rarity.</summary>
public class Cell : Control
{
    readonly Board _selection = new("frame") { Anchor = Anchor.Fill, Margin = -7, IsActive = false, TakesPointer = false };

    public Cell(float size = 116, string? icon = null, Rarity? rarity = null)
    {
        (Width, Height, Sound) = (size, size, "ItemSelected");
        Repeats = Repeats.Ignored;   // a click on the chosen one lets it go
        TextStyle numbers = Style.Number.At(Math.Clamp(MathF.Round(0.21f * size), 18, 30));
        Icon = this.Put(new Icon(null, MathF.Round(0.74f * size)) { Anchor = Anchor.Centre });
        Level = this.Put(new Label { Style = numbers, Margin = new(0.12f * size, 0.07f * size, 0, 0), Wraps = false });
        Amount = this.Put(new Label { Style = numbers, Anchor = Anchor.BottomRight, Margin = new(0, 0, 0.09f * size, 0.04f * size), Wraps = false });
        Children.Add(_selection);
        Mark = this.Put(new Icon(null, Math.Clamp(MathF.Round(0.34f * size), 34, 46)) { Anchor = Anchor.TopRight, Margin = new(0, -10, -12, 0) });
        Badge = this.Put(new Badge { IsActive = false });
        Show(icon, rarity);
    }

    public Icon Icon { get; }

    /// <summary>The number at the top left.</summary>
    public Label Level { get; }

    /// <summary>The number at the bottom right.</summary>
    public Label Amount { get; }

    /// <summary>A small icon on the top right corner, such as "lock" or "check"; hidden at first.</summary>
    public Icon Mark { get; }

    /// <summary>A word on the same corner, such as "New"; hidden at first.</summary>
    public Badge Badge { get; }

    /// <summary>Without a rarity it is an empty slot, and the icon a faint sign of what belongs there.</summary>
    public void Show(string? icon, Rarity? rarity)
    {
        Image = $"panels/slot_{rarity?.ToString() ?? "empty"}".ToLowerInvariant();
        Icon.Show(icon);
        Icon.Colour = rarity is null ? Theme.Violet.WithAlpha(0.5f) : Colour.White;
    }

    /// <summary>For a cell that is only shown, or lies on a card: presses go to what is behind it.</summary>
    public bool IsPassive
    {
        init => IgnoresPointer = value;
    }

    protected override void Paint(Look look)
    {
        _selection.IsActive = look is Look.Selected;
        Colour = look is Look.Disabled ? Theme.Muted : Colour.White;
        Icon.Scale = new(look is Look.Hover ? 1.06f : 1);
    }
}
