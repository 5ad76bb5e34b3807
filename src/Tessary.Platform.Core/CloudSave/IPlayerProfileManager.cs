namespace Tessary.Platform.CloudSave;

/// <summary>Publishes the player's profile and reads those of others.</summary>
public interface IPlayerProfileManager
{
    /// <summary>The player's own, as last fetched or published, also in an earlier run.</summary>
    IPlayerProfile? PlayerProfile { get; }

    void FetchPlayerProfile(Action<IPlayerProfile>? success, Action<IPlatformError>? error);

    /// <param name="success">Gets the profiles by account id; an account without one is left out.</param>
    void FetchPublicPlayerProfiles(
        IReadOnlyList<string> accountIds, Action<IReadOnlyDictionary<string, IPlayerProfile>>? success, Action<IPlatformError>? error);

    /// <summary>The profile becomes <see cref="PlayerProfile"/> at once, and stays so when the server refuses it.</summary>
    void PublishPlayerProfile(IPlayerProfile profile, Action<IPlayerProfile>? success, Action<IPlatformError>? error);
}
