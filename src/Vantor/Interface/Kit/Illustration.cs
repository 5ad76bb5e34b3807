namespace Vantor.Interface.Kit;

/// <summary>A place in a gold frame, and perhaps a person who stands out of it.</summary>
public sealed class Illustration : Element
{
    const float FrameFoot = 24;

    static readonly Colour BehindPerson = Colour.White.Mix(Theme.Ink, 0.2f);

    readonly Picture _place = new() { Fit = Fit.Cover, Anchor = Anchor.Fill, Margin = 5, Colour = Theme.Night };

    public Illustration(string? place = null, string? person = null)
    {
        (Width, Height) = (440, 600);
        Children.Add(_place);
        Children.Add(new Board("frame") { Anchor = Anchor.Fill });
        Children.Add(Figure);

        // The frame's lower edge is drawn once more, to hide where the figure is cut off.
        var edge = new Board("frame") { Anchor = Anchor.AlongBottom, Height = 4 * FrameFoot };
        Children.Add(new Panel { Anchor = Anchor.AlongBottom, Height = FrameFoot, Clips = true, Children = { edge } });
        (Scene, Person) = (place, person);
    }

    /// <summary>Stands before the place. For a live model, switch it on and give it to a portrait renderer.</summary>
    public Picture Figure { get; } = new() { Fit = Fit.Contain, Anchor = Anchor.Fill, Margin = new(-20, -76, -20, 8) };

    /// <summary>The image of the place.</summary>
    public string? Scene
    {
        get => _place.Image;
        set
        {
            _place.Image = value;
            Light();
        }
    }

    /// <summary>The image of the figure; null shows none.</summary>
    public string? Person
    {
        get => Figure.Image;
        set
        {
            (Figure.Image, Figure.IsActive) = (value, value is not null);
            Light();
        }
    }

    void Light() => _place.Colour = Scene is null ? Theme.Night : Figure.IsActive ? BehindPerson : Colour.White;
}
