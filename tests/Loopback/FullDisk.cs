/*
 * Wraps another set of files and passes each call on, except a write to the refused name, which is
 * compared without its folder.
 */
using Tessary.Platform.Desktop;

namespace Loopback;

/// <summary>Files of which one can't be written.</summary>
public sealed class FullDisk(IFiles files, string refusedName) : IFiles
{
    public string DataFolder => files.DataFolder;

    public bool Exists(string path) => files.Exists(path);

    public byte[] Read(string path) => files.Read(path);

    /// <summary>
    /// The exception is thrown while the arguments are evaluated, so the inner write never starts
    /// and earlier content stays.
    /// </summary>
    public void Write(string path, byte[] content) =>
        files.Write(path, Path.GetFileName(path) == refusedName ? throw new IOException("The disk is full.") : content);

    public void CreateFolder(string path) => files.CreateFolder(path);

    public void Delete(string path) => files.Delete(path);

    public string PutAside(string path) => files.PutAside(path);
}
