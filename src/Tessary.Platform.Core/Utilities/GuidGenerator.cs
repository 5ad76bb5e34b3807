namespace Tessary.Platform.Utilities;

/// <summary>Random UUIDs. They draw nothing from the game's own chance.</summary>
public sealed class GuidGenerator : IIdGenerator
{
    public string GenerateId() => Guid.NewGuid().ToString();
}
