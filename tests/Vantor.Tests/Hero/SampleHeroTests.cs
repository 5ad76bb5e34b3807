/*
 * Creates the veteran sample hero with its weapon swapped for a bow, then checks that PlayerState
 * holds that very object and that level, wealth, weapon, pet, quests and full health came out as
 * the sample promises.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

public class SampleHeroTests
{
    [Fact]
    public void A_sample_hero_is_what_was_asked_for()
    {
        using var game = Game.Headless(TestScenes.Setup);

        CharacterData hero = (SampleHero.Veteran with { Weapon = ItemType.Bow }).Create();

        Assert.Same(PlayerState.CharacterData, hero);
        Assert.Equal((20, 260, 4200, 75), (hero.XpLevel, hero.Trophies, hero.Coins, hero.DungeonsCompleted));
        Assert.Equal(Rarity.Epic, Assert.IsType<Bow>(hero.Weapon).Rarity);
        Assert.Equal(PetType.Tiger, hero.Pet?.Type);
        Assert.Equal(5, hero.ActiveQuests.Count);
        Assert.Equal(hero.GetCombatSpec(isPetAlive: true).MaxHealth, hero.Health);
    }
}
