namespace Tessary.Platform.Identity;

/// <summary>Where a new player's name comes from.</summary>
public interface IPlayerNativeBinding
{
    string PlayerName { get; }
}
