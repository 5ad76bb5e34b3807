namespace Engine;

/// <summary>How richly a window draws: for software rendering, integrated graphics and a graphics card.</summary>
public enum QualityTier { Low, Medium, High }
