namespace Tessary.Persistency;

/// <summary>One file of text.</summary>
public interface IFileSaver
{
    string FullPath { get; }

    bool Exists();

    void Write(string content);

    string Read();

    /// <summary>Warns that the file can't be read and keeps it under another name.</summary>
    void Discard(Exception reason);
}
