namespace Tessary.Platform.Desktop;

/// <summary>What keeps a torn file from stopping every start.</summary>
public static class FilesExtensions
{
    /// <summary>Warns of a file that couldn't be read and keeps it under another name, so that it counts as missing from now on.</summary>
    public static void Discard(this IFiles files, string path, Exception reason)
    {
        string fate;
        try
        {
            fate = $"is kept as {files.PutAside(path)}";
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            fate = "is ignored";
        }
        Log.Warning($"[Platform] {path} can't be read and {fate}: {reason.Message}");
    }
}
