namespace KVR;

/// <summary>The system's store of secrets, in which nothing is kept on this platform.</summary>
public static class Keychain
{
    public static void Clear() { }
}
