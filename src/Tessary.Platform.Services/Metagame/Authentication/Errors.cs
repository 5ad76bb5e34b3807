namespace Tessary.Platform.Metagame.Authentication;

/// <summary>The two refusals of a login that a game should tell apart.</summary>
public static class Errors
{
    public static bool IsAccountBanned(IMetagameError error) => error.Code == "403";

    public static bool IsLoginConflict(IMetagameError error) => error.Code == "409";
}
