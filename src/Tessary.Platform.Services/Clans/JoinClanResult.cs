namespace Tessary.Platform.Clans;

/// <summary>What has become of an application.</summary>
public enum JoinClanResult { Approved, PendingApproval }
