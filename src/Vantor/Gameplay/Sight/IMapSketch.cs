namespace Vantor.Gameplay.Sight;

/// <summary>A place without rooms and without fog has a painted map.</summary>
public interface IMapSketch
{
    /// <summary>Its top points the way that the camera looks.</summary>
    string Image { get; }

    /// <summary>The point of the world in the middle of the image.</summary>
    Vector3 Middle { get; }

    /// <summary>The metres from the image's left to its right, and from its bottom to its top.</summary>
    Vector2 Size { get; }

    /// <summary>Besides those of the encounters.</summary>
    IEnumerable<MapIcon> Icons { get; }
}
