namespace Tessary.Platform.Desktop;

/// <summary>What the system lets the game do only once the player has agreed.</summary>
public interface IPermissions
{
    bool IsGranted(string permission);

    /// <summary>Asks the player, who may never answer.</summary>
    void Request(string permission, Action<PermissionAnswer> answered);
}
