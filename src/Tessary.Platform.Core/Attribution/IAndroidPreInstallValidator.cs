namespace Tessary.Platform.Attribution;

/// <summary>Tells whether the game came with the device.</summary>
interface IAndroidPreInstallValidator
{
    bool IsPreInstall();
}
