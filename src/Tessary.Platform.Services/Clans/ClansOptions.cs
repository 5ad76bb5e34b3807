namespace Tessary.Platform.Clans;

/// <summary>Switches the clans on.</summary>
public sealed class ClansOptions(Action<IClansCenter?, ClanError?>? initializationCallback = null)
{
    /// <summary>Hears how the start went. There is no center with an error of the clans service, but there is with one of the login.</summary>
    public Action<IClansCenter?, ClanError?>? Initialized { get; set; } = initializationCallback;
}
