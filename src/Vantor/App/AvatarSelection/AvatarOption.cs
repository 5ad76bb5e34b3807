/*
 * Shows one choice as a round button whose ring, tint and size tell its state: Mark switches the
 * ring for the chosen one, and Paint answers to the look.
 */
using Vantor.Interface.Kit;

namespace Vantor.App.AvatarSelection;

/// <summary>A round picture to choose. Its first child is the golden ring that marks the chosen one.</summary>
public sealed class AvatarOption : Control
{
    const float Diameter = 156, Rim = 8;

    /// <summary>
    /// The negative margin makes the ring stand out by 8 on each side, 172 across around a picture
    /// of 156. It is added before the picture, which covers its middle.
    /// </summary>
    readonly Picture _marker = new() { IsRound = true, Colour = Theme.Gold, Anchor = Anchor.Fill, Margin = -Rim, IsActive = false };
    readonly Picture _picture = new() { Anchor = Anchor.Fill };

    /// <param name="group">"Body", "Clothes" or "Skin".</param>
    public AvatarOption(string group, int index, Key key)
    {
        (Name, Key, Width, Height, Colour, Sound) = ($"{group} {index}", key, Diameter, Diameter, Colour.Clear, "ItemSelected");
        // "Body" and 0 give "Illustrations/option_body_0.png", so a new group or index needs an
        // image of that name.
        _picture.Image = $"Illustrations/option_{group.ToLowerInvariant()}_{index}.png";
        _marker.Put(new Halo(Theme.Gold.WithAlpha(0.5f), 1.7f * Diameter));
        Children.Add(_marker);
        Children.Add(_picture);
        Children.Add(new KeyCap(key) { Anchor = Anchor.BottomRight });
    }

    public void Mark(bool isChosen) => IsSelected = _marker.IsActive = isChosen;

    protected override void Paint(Look look)
    {
        _picture.Colour = look is Look.Normal ? Colour.White.Mix(Theme.Plum, 0.12f) : Colour.White;
        this.ScaleTo(look is Look.Normal ? 0.9f : 1, Theme.Pop).Drop();
    }
}
