/*
 * Shows the BaseValue of a weapon or armor and, through one comparison with another item, picks
 * the colours and the arrow.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The one number that weapons or armor are compared by, green or red beside that of another item.</summary>
public sealed class PowerPlate : Board
{
    readonly Icon _sign = new(null, 32);

    public PowerPlate() : base("tag")
    {
        (Name, Width, Height, Padding) = ("Power", 170, 38, new(8, 0, 12, 0));
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = Theme.Near, Children = { _sign, Value, Arrow } });
    }

    public Label Value { get; } = new() { Style = Style.Strong.At(24), Grow = 1, Wraps = false, Shrinks = true };

    /// <summary>Turned over for the weaker item, hidden between equals.</summary>
    public Stroke Arrow { get; } = new() { Width = 24, Height = 24, Thickness = 5, Points = [new(3, 17), new(12, 7), new(21, 17)] };

    public void Show(Item item, Item? compareWith)
    {
        UITweakable tuning = UITweakable.Instance;
        // Only the sign counts: 12.5 against 10 is positive and gets the "better" colours. With
        // nothing to compare, the result is 0, the same as for equals.
        int change = compareWith is null ? 0 : item.BaseValue.CompareTo(compareWith.BaseValue);
        (Value.Colour, Colour) = change switch
        {
            > 0 => (tuning.PowerTextIsBetter, tuning.PowerBgIsBetter),
            < 0 => (tuning.PowerTextIsWorse, tuning.PowerBgIsWorse),
            _ => (tuning.PowerTextIsSame, tuning.PowerBgIsSame),
        };
        // A ring or boots hide the whole plate; the values set below are then simply not seen.
        IsActive = item is Weapon or Armor;
        _sign.Show(item is Weapon ? "damage_rate" : "heart");
        // Rounding is for display only, so weapons of 12.31 and 12.34 both read 12.3 and still get
        // an arrow.
        Value.Text = item is Weapon ? $"{item.BaseValue:F1}" : $"{item.BaseValue:F0}";
        (Arrow.IsActive, Arrow.Turn, Arrow.Colour) = (change != 0, change < 0 ? 180 : 0, Value.Colour);
    }
}
