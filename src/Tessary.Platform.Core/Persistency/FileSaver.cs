/*
 * Keeps one text file as UTF-8, in a folder that Write makes first, because the file can't be
 * written without it.
 */
using System.Text;
using Tessary.Platform.Desktop;

namespace Tessary.Persistency;

/// <summary>A text file that makes its folder when it is written.</summary>
public sealed class FileSaver(string? fileName, string filePath) : IFileSaver
{
    readonly IFiles _files = DesktopLayer.Current.Files;

    public string FullPath => Path.Combine(filePath, fileName ?? "");

    /// <summary>
    /// Without a name FullPath would be the folder itself, so the name is checked first.
    /// </summary>
    public bool Exists() => !string.IsNullOrEmpty(fileName) && _files.Exists(FullPath);

    public void Write(string content)
    {
        _files.CreateFolder(filePath);
        _files.Write(FullPath, Encoding.UTF8.GetBytes(content));
    }

    public string Read()
    {
        // The reader skips a byte order mark if there is one; Write adds none.
        using var reader = new StreamReader(new MemoryStream(_files.Read(FullPath)));
        return reader.ReadToEnd();
    }

    public void Discard(Exception reason) => _files.Discard(FullPath, reason);
}
