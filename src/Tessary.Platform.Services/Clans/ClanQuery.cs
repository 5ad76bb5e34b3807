namespace Tessary.Platform.Clans;

/// <summary>A search for clans. Only its name reaches the service.</summary>
public record struct ClanQuery(string? Name, int Limit = 0, OrderSettings OrderBy = OrderSettings.SlotsAvailable);
