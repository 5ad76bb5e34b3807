namespace Vantor.App;

/// <summary>Watches how long the game takes to start.</summary>
public interface IMonitoring
{
    void Start();

    void SetUserIdentifier(string? accountId);

    void EndAppStartup();
}
