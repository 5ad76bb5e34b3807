namespace Tessary.Platform.Metagame;

/// <summary>One of the two ways in which a list of values travels between hooks and the server.</summary>
public interface IHookSerializer
{
    /// <summary>The first value of the list that reads as this type, or null.</summary>
    object? Unmarshal(byte[] additionalArgs, Type type);

    byte[] Marshal(object[] values);
}
