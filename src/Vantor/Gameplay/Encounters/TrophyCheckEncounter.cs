using Vantor.Hero;

namespace Vantor.Gameplay.Encounters;

/// <summary>Bars the way until the hero has enough trophies.</summary>
public sealed class TrophyCheckEncounter : PassageCheck
{
    public int TrophyRequirement { get; set; }

    public bool PlayerHasTrophies(CharacterData hero) => hero.Trophies >= TrophyRequirement;

    public override bool IsPassedBy(CharacterData hero) => PlayerHasTrophies(hero);
}
