namespace Tessary.Platform.Desktop;

/// <summary>A file that is replaced on a pool thread, so that no frame waits for the disk. Of contents that pile up, the last is written.</summary>
sealed class BackgroundFile(IFiles files, string path)
{
    readonly Lock _writing = new();
    byte[]? _unwritten;

    public void Write(byte[] content)
    {
        if (Interlocked.Exchange(ref _unwritten, content) is null)
            Task.Run(Flush).Drop();
    }

    /// <summary>When this returns, the last content is in the file, or the disk's refusal in the log.</summary>
    public void Flush()
    {
        lock (_writing)
        {
            try
            {
                if (Interlocked.Exchange(ref _unwritten, null) is { } content)
                    files.Write(path, content);
            }
            catch (Exception error) when (SafeFile.IsDiskTrouble(error))
            {
                Log.Warning($"[Platform] {path} can't be written: {error.Message}");
            }
        }
    }
}
