namespace Engine;

/// <summary>The layers that mean something to a window.</summary>
public static class LayerNames
{
    public const string Default = "";

    /// <summary>Models here get a bright outline: the player can use them.</summary>
    public const string Outlines = "Outlines";

    /// <summary>Models here show as a silhouette through whatever hides them.</summary>
    public const string PlayerCharacters = "PlayerCharacters";

    /// <summary>Models here are drawn as ghosts.</summary>
    public const string InvisiblePlayerCharacters = "InvisiblePlayerCharacters";

    public const string Map = "Map";
    public const string Interface = "UI";
    public const string PhotoBooth = "PhotoBooth";

    /// <summary>What a camera sees unless it is told otherwise.</summary>
    public static IReadOnlyCollection<string> OfTheWorld { get; } = [Default, Outlines, PlayerCharacters, InvisiblePlayerCharacters];
}
