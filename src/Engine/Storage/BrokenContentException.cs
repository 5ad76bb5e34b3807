namespace Engine;

/// <summary>A file of the content is missing or can't be understood. The message names it, in words for the player.</summary>
public sealed class BrokenContentException(string path, Exception cause) : Exception(Describe(path, cause), cause)
{
    static string Describe(string path, Exception cause) => cause is FileNotFoundException or DirectoryNotFoundException
        ? $"The file 'content/{path}' is missing."
        : $"The file 'content/{path}' is damaged. {cause.Message.Split('\r', '\n')[0]}";
}
