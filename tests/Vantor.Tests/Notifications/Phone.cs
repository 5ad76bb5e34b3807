using Tessary.Platform.Desktop;
using Tessary.Platform.Device;

namespace Vantor.Tests.Notifications;

/// <summary>A system that, unlike any desktop, shows reminders only with the player's permission.</summary>
sealed class Phone : IPermissions
{
    public bool HasPermission { get; set; }
    public int PermissionRequests { get; private set; }

    /// <summary>Makes this the system of the running game, whose platform is still to be built.</summary>
    public void Install()
    {
        DesktopLayer.Current.Replace<IPlatformLibrary>(new Library());
        DesktopLayer.Current.Replace<IPermissions>(this);
    }

    public bool IsGranted(string permission) => HasPermission;

    public void Request(string permission, Action<PermissionAnswer> answered) => PermissionRequests++;

    sealed class Library() : DesktopPlatformLibrary(DesktopLayer.Current, TimeProvider.System)
    {
        public override SystemInfo System => new(PlatformType.Android, "14", new(34));
    }
}
