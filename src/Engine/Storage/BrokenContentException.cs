namespace Engine;

/// <summary>A file of the content is missing or can't be understood. The message is for the player, and the cause for the log.</summary>
public sealed class BrokenContentException(string path, Exception cause)
    : Exception($"The file 'content/{path}' is {(cause is FileNotFoundException or DirectoryNotFoundException ? "missing" : "damaged")}.", cause);
