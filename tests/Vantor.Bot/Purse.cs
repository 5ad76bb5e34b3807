using Vantor.GameData;
using Vantor.Hero;

namespace Vantor.Bot;

/// <summary>What the hero can spend and trade.</summary>
sealed record Purse(
    int Coins, (int Revive, int Speedup, int Refresh, int Escape, int Reroll) Tokens, (int Weapon, int Spell, int Skill) Points,
    int Items, int Pets, int Books, int Fishes, int Baits)
{
    /// <summary>What coins buy.</summary>
    public int Goods => Items + Books + Baits + Fishes;

    /// <summary>Without what may be used up, or fished, in the middle of a run.</summary>
    public Purse WithoutUse => this with { Tokens = default, Fishes = 0, Baits = 0 };

    public static Purse OfTheHero()
    {
        CharacterData hero = PlayerState.CharacterData;
        return new(
            hero.Coins,
            (hero.ReviveTokens, hero.QuestSpeedupTokens, hero.ShopRefreshTokens, hero.DungeonEscapeTokens, hero.SkillRerollTokens),
            (hero.WeaponMasteryPoints, hero.SpellMasteryPoints, hero.SkillPoints),
            PlayerState.Items.Count, PlayerState.Pets.Count, Enum.GetValues<MasteryType>().Sum(hero.GetMasteryDiscovered),
            PlayerState.Fishes.Values.Sum(), PlayerState.Baits.Values.Sum());
    }
}
