namespace Tessary.Platform.Attribution;

/// <summary>Where attribution counts an install: always among the real ones, whatever the platform's environment.</summary>
public enum AttributionEnvironment { Production }
