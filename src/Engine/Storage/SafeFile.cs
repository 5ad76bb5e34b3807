using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>File operations for what must never be lost. After a crash or a power cut a file has all of its old content or all of the new.</summary>
public static partial class SafeFile
{
    /// <summary>Where <see cref="Write"/> can leave the content that it replaces.</summary>
    public static string BackupOf(string path) => $"{path}.backup";

    /// <summary>When this returns, the content is on the disk.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content, bool renewsBackup)
    {
        var draft = new FileInfo($"{path}.new");
        DirectoryInfo folder = draft.Directory!;
        folder.Create();
        using (FileStream stream = draft.Create())
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }

        if (renewsBackup && File.Exists(path))
            draft.Replace(path, BackupOf(path));
        else
            draft.MoveTo(path, overwrite: true);
        FlushNames(folder.FullName);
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

    /// <summary>
    /// A new name is a change of the folder, which a power cut undoes until the folder is flushed too. The runtime can't open folders,
    /// and Windows offers no such flush: there the file system's journal keeps the rename whole.
    /// </summary>
    public static void FlushNames(string folder)
    {
        const int ReadOnly = 0;
        if (OperatingSystem.IsWindows())
            return;
        using var handle = new SafeFileHandle(Open(folder, ReadOnly), ownsHandle: true);
        if (!handle.IsInvalid)
            RandomAccess.FlushToDisk(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);
}
