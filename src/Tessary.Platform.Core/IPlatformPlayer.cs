namespace Tessary.Platform;

/// <summary>The player as the services know him.</summary>
public interface IPlatformPlayer
{
    string AccountId { get; }
}
