namespace Tessary.Platform.Clans;

/// <summary>How found clans might be sorted.</summary>
public enum OrderSettings { SlotsAvailable }
