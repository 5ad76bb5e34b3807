namespace Tessary.Platform.Attribution;

/// <summary>The campaign that gets the credit when a maker's devices come with the game on them.</summary>
public readonly record struct PreInstallTrackerData(string Manufacturer, string? Tracker);
