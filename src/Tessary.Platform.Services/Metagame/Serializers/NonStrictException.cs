namespace Tessary.Platform.Metagame.Serializers;

/// <summary>A JSON text doesn't have the shape of the type that was wanted.</summary>
public sealed class NonStrictException(string message) : Exception(message);
