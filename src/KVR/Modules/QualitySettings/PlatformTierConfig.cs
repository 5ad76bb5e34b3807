using Tessary.Platform.Device;

namespace KVR.Modules.QualitySettings;

/// <summary>The known models of one system.</summary>
public readonly record struct PlatformTierConfig(PlatformType Platform, IReadOnlyList<TierMap>? Devices);
