namespace Vantor.Prototypes.Experiments.Tiles.Solver;

/// <summary>Something that a cell can become. Two tiles are the same if their values are.</summary>
public readonly record struct Tile(object Value);
