namespace Tessary.Platform.Account;

/// <summary>An account on the authentication service.</summary>
public interface IPlayerAccount
{
    string? TenantId { get; set; }

    /// <summary>A UUID, which the computer proposes when the account is created.</summary>
    string Id { get; set; }

    /// <summary>The account's secret. It must never be logged.</summary>
    string? SecurityToken { get; set; }

    DateTime BannedUntil { get; }
    string? BanReason { get; }
    DateTime LastLogin { get; }
    DateTime CreatedAt { get; }
    DateTime UpdatedAt { get; }
    IPlayerAccountData? AccountData { get; set; }
}
