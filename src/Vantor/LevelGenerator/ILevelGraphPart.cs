namespace Vantor.LevelGenerator;

/// <summary>A room of the mission graph or one of its contents: what encounters and enemies are looked up by.</summary>
public interface ILevelGraphPart
{
    /// <summary>Unique within its graph.</summary>
    string Name { get; }
}
