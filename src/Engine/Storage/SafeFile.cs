namespace Engine;

/// <summary>File operations for what must never be lost. Whenever the process dies, a file has all of its old content or all of the new.</summary>
public static class SafeFile
{
    /// <summary>Where <see cref="Write"/> leaves the content before the latest.</summary>
    public static string BackupOf(string path) => $"{path}.backup";

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        var draft = new FileInfo($"{path}.new");
        draft.Directory!.Create();
        using (FileStream stream = draft.Create())
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            draft.Replace(path, BackupOf(path));
        else
            draft.MoveTo(path);
    }

    /// <summary>Moves a file that can't be read to a name that nothing will overwrite, and returns that path.</summary>
    public static string PutAside(string path)
    {
        string free = Enumerable.InfiniteSequence(1, 1).Select(number => $"{path}.unreadable-{number}").First(name => !Path.Exists(name));
        File.Move(path, free);
        return free;
    }

    /// <summary>Whether this is the disk's doing (full, gone, locked, forbidden) rather than the program's.</summary>
    public static bool IsDiskTrouble(Exception error) => error is IOException or UnauthorizedAccessException;
}
