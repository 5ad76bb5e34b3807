using Tessary.Platform.Account;

namespace Tessary.Platform;

/// <summary>Identification as the platform's other services see it.</summary>
public interface IPlatformIdentificationInternal : IPlatformIdentification
{
    TimeSpan SessionDuration { get; }

    void UpdatePlayer(IPlayerAccount account);
}
