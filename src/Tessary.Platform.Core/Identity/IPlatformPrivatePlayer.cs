using Tessary.Platform.Account;

namespace Tessary.Platform.Identity;

/// <summary>A player who can take on what the account service says of him.</summary>
public interface IPlatformPrivatePlayer
{
    void UpdatePlayer(IPlayerAccount account);
}
