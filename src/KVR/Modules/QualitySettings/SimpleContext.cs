namespace KVR.Modules.QualitySettings;

/// <summary>For a game that draws alike everywhere.</summary>
public enum SimpleContext { Default }
