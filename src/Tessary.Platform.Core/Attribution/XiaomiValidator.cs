using System.Diagnostics;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Attribution;

/// <summary>Asks a system service that only this maker's devices have.</summary>
sealed class XiaomiValidator(IAttributionLibrary library, string packageId) : IAndroidPreInstallValidator
{
    public bool IsPreInstall()
    {
        try
        {
            return library.IsPreinstalledPackage(packageId);
        }
        catch (Exception error)
        {
            // This happens at every start on a desktop, and line numbers would have the debugging symbols read each time.
            string trace = new StackTrace(error, fNeedFileInfo: false).ToString().ReplaceLineEndings("").Trim();
            Log.Info($"Failed to determine if it is a Xiaomi preinstall. Exception: {trace}");
            return false;
        }
    }
}
