namespace Engine;

/// <summary>An image from the content, pixels made by the game, or the view of a camera. Even where it is transparent it takes the pointer.</summary>
public class Picture : Element
{
    public Picture() => TakesPointer = true;

    /// <summary>Whatever <see cref="ImageIndex"/> finds, such as "panels/window". With nothing to show, the picture is plain colour.</summary>
    public string? Image { get; set; }

    /// <summary>Goes before <see cref="Image"/>.</summary>
    public Bitmap? Bitmap { get; set; }

    /// <summary>Goes before all else. The camera then draws into this picture and no longer into the window.</summary>
    public Camera? Camera
    {
        get;
        set
        {
            if (field?.Picture == this)
                field.Picture = null;
            value?.Picture = this;
            field = value;
        }
    }

    public Fit Fit { get; set; }

    /// <summary>Multiplies the image's colours.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The part of the image that is shown, in shares of its size. Beyond its edges the image repeats.</summary>
    public Box Source { get; set; } = Box.Unit;

    /// <summary>Cuts off the corners, so that a square picture becomes a disc.</summary>
    public bool IsRound { get; set; }
}
