namespace Vantor.Interface.Widgets;

/// <summary>The HUD as flying icons see it: the places where they land.</summary>
public interface IResourceCounters
{
    Element CoinIconTarget { get; }
    Element TrophyIconTarget { get; }
    Element XpLevelIconTarget { get; }

    /// <summary>Cancelled when the HUD is gone.</summary>
    CancellationToken Token { get; }
}
