using Tessary.Platform;

namespace Vantor.App;

/// <summary>Who the player is in one of the platform's environments.</summary>
/// <param name="FIU">The id of the game's first install.</param>
public sealed record EnvironmentData(PlatformEnvironment Environment, string AccountID, string FIU);
