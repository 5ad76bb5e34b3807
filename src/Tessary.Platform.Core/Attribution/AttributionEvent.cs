namespace Tessary.Platform.Attribution;

/// <summary>A step that a player has reached, under the token that the attribution service has issued for it.</summary>
public sealed record AttributionEvent(string EventToken);
