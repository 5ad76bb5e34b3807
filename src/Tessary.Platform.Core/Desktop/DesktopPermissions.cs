namespace Tessary.Platform.Desktop;

/// <summary>A desktop asks nobody.</summary>
sealed class DesktopPermissions : IPermissions
{
    public bool IsGranted(string permission) => true;

    public void Request(string permission, Action<PermissionAnswer> answered) => answered(PermissionAnswer.Granted);
}
