using System.Collections.Concurrent;
using System.Text;

namespace Engine;

/// <summary>
/// A file of lines that is written in the background, so that no frame waits for the disk.
/// Beyond <paramref name="maxBytes"/> it becomes the ".old" one, so it never fills a disk.
/// </summary>
public sealed class RollingFile(string path, long maxBytes = RollingFile.UsualSize)
{
    public const long UsualSize = 5_000_000;

    // The usual encoding throws at half of a surrogate pair, which on a pool thread would end the process.
    static readonly UTF8Encoding Forgiving = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: false);

    readonly ConcurrentQueue<string> _lines = [];
    readonly Lock _writing = new();
    int _isFlushComing;

    /// <summary>Hears of each line that the disk refused. Losing a log must not stop the game.</summary>
    public Action<string, Exception>? Refused { get; init; }

    public void Append(string line)
    {
        _lines.Enqueue(line);
        if (Interlocked.Exchange(ref _isFlushComing, 1) == 0)
            ThreadPool.UnsafeQueueUserWorkItem(static file => file.Flush(), this, preferLocal: false);
    }

    /// <summary>When this returns, all lines so far are in the file.</summary>
    public void Flush()
    {
        lock (_writing)
        {
            Interlocked.Exchange(ref _isFlushComing, 0);
            while (_lines.TryDequeue(out string? line))
                Write(line);
        }
    }

    void Write(string line)
    {
        try
        {
            var file = new FileInfo(path);
            if (!file.Exists)
                file.Directory!.Create();
            else if (file.Length > maxBytes)
                file.MoveTo($"{path}.old", overwrite: true);
            File.AppendAllLines(path, [line], Forgiving);
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Refused?.Invoke(line, error);
        }
    }
}
