namespace KVR.Modules.QualitySettings;

/// <summary>The three levels of <see cref="SimpleQualitySettings"/>. Their numbers are stored.</summary>
public enum SimpleQuality { Low, Medium, High }
