/*
 * Stores objects as whole files, with the serializer making the bytes and IFiles doing the disk
 * work. Calls without a path use the store's own path as the file; calls with one use it as a
 * folder. Reads turn trouble into null, while errors in writes and deletes reach the caller.
 */
using Tessary.Persistency.Exceptions;
using Tessary.Platform.Desktop;

namespace Tessary.Persistency;

/// <summary>Reads and writes whole files through a serializer. It makes no folders.</summary>
public sealed class FilePersistency : IFilePersistency
{
    readonly IFiles _files = DesktopLayer.Current.Files;
    readonly string _filepath;
    readonly ISerializer _serializer;

    public FilePersistency(string? filepath, ISerializer? serializer)
    {
        if (string.IsNullOrEmpty(filepath) || filepath.IndexOfAny(Path.GetInvalidPathChars()) >= 0 || serializer is null)
            throw new InvalidFilePersistencyParametersException(filepath, serializer);
        (_filepath, _serializer) = (filepath, serializer);
    }

    /// <summary>
    /// A missing file gives the default, so for an int it looks the same as a stored 0. The cast is
    /// outside ReadFile's catch, so an object of the wrong type throws.
    /// </summary>
    public T? Read<T>() => Read(typeof(T)) is { } read ? (T)read : default;

    public T? Read<T>(string filepath) => Read(filepath, typeof(T)) is { } read ? (T)read : default;

    public object? Read(Type type) => ReadFile(_filepath, type);

    public object? Read(string filepath, Type type) => ReadFile(Below(filepath), type);

    public void Write(object? obj) => _files.Write(_filepath, _serializer.SerializeObject(obj));

    public void Write(string filepath, object? obj) => _files.Write(Below(filepath), _serializer.SerializeObject(obj));

    public void Delete(string filepath) => _files.Delete(Below(filepath));

    public void Delete() => _files.Delete(_filepath);

    string Below(string filepath) => $"{_filepath}/{filepath}";

    object? ReadFile(string path, Type type)
    {
        try
        {
            return _files.Exists(path) ? _serializer.DeserializeObject(_files.Read(path), type) : null;
        }
        catch (Exception error)
        {
            // Any error while reading or deserializing sets the file aside, so the next read finds
            // none and gives null too.
            _files.Discard(path, error);
            return null;
        }
    }
}
