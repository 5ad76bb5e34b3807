namespace Vantor.Prototypes.Experiments.Tiles.Solver;

/// <summary>How a grid stands: some cell has a choice, all have one tile, or some cell has none.</summary>
public enum Resolution { Undecided, Decided, Contradiction }
