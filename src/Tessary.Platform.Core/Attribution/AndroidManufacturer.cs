namespace Tessary.Platform.Attribution;

/// <summary>The makers whose devices can tell that the game came with them.</summary>
public enum AndroidManufacturer { Xiaomi }
