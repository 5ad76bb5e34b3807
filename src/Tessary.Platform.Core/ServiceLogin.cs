namespace Tessary.Platform;

/// <summary>A service that asks for a user and a password.</summary>
public sealed record ServiceLogin(string Url, string User, string Password)
{
    /// <summary>Nothing, so that none of it can get into a log.</summary>
    public override string ToString() => nameof(ServiceLogin);
}
