namespace Tessary.Platform.Clans;

/// <summary>Why a clan operation failed.</summary>
public sealed record ClanError(ClanErrorType Error, string Reason)
{
    public override string ToString() => $"{Error}: {Reason}";
}
