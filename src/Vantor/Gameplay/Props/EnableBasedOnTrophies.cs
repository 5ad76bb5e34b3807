using Vantor.Hero;

namespace Vantor.Gameplay.Props;

/// <summary>Hides its object unless the hero's trophies lie in a range, both ends included: the town grows with his fame.</summary>
public sealed class EnableBasedOnTrophies : Component
{
    public int TrophiesMin { get; set; }
    public int TrophiesMax { get; set; } = 1;

    protected override void OnStart()
    {
        int trophies = PlayerState.CharacterData.Trophies;
        Object.IsActive = TrophiesMin <= trophies && trophies <= TrophiesMax;
    }
}
