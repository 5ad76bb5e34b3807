namespace Vantor.LevelGenerator;

/// <summary>A kind of level: how much it holds, and where it is built.</summary>
public sealed record LevelSpec
{
    /// <summary>The tag by which quests ask for it.</summary>
    public required string Name { get; init; }

    public LevelGraphSpec GraphSpec { get; init; }

    public required LocationSpec Location { get; init; }
}
