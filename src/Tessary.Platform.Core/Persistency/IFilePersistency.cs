namespace Tessary.Persistency;

/// <summary>One object in a file. Where a path is given, the store's own path is the folder that it starts from.</summary>
public interface IFilePersistency
{
    T? Read<T>();

    T? Read<T>(string filepath);

    /// <summary>Null where there is no file, or none that can be read.</summary>
    object? Read(Type type);

    /// <inheritdoc cref="Read(Type)"/>
    object? Read(string filepath, Type type);

    void Write(object? obj);

    void Write(string filepath, object? obj);

    void Delete(string filepath);

    void Delete();
}
