namespace Engine;

/// <summary>The way in which a bar fills. The round ones begin at twelve o'clock.</summary>
public enum BarShape { Rightwards, Upwards, Round, RoundBackwards }
