namespace Vantor.Interface.Kit;

/// <summary>One of several things to choose from, or a raised ground for a row.</summary>
public class Card : Control
{
    public Card() => (Padding, Sound) = (Theme.Inner, "ItemSelected");

    /// <summary>Makes it a mere ground, which neither lights up nor sounds.</summary>
    public bool IsPassive
    {
        init => (FixedLook, Sound) = value ? (Look.Normal, null) : (FixedLook, Sound);
    }

    protected override void Paint(Look look) => Image = PanelOf("card", look is Look.Pressed ? Look.Hover : look);
}
