namespace KVR.Modules.QualitySettings;

/// <summary>How fast a model is, from "Tier 1" down to "Tier 6".</summary>
public readonly record struct TierMap(string? Model, string? Tier);
