namespace Tessary.Platform.Clans.API.Models;

/// <summary>Whether an owner has left. Its "reason" is not read: it comes as a flag or as a text.</summary>
sealed record LeaveClanResponse(bool Success, bool IsDeleted, ClanOwner? PreviousOwner, ClanOwner? NewOwner) : IClansResponse;
