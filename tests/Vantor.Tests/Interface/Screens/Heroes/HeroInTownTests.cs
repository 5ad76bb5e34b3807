/*
 * Plays a whole visit in the town scene by keys alone: choose a pet, close the screen, then
 * compare the pet in the world with the hero's own.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Widgets;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Screens.Heroes;

public sealed class HeroInTownTests
{
    [Fact]
    public void The_pet_that_was_chosen_stands_in_the_town_once_Esc_has_closed_the_screen()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening("town-hero"));
        game.Run(seconds: 2);
        game.Strike(Key.Digit2);
        game.Run(seconds: 1);
        game.Strike(Key.Enter);

        game.Strike(Key.Escape);
        game.Run(seconds: 1);

        // Hidden objects are searched too, so a popup or portrait that was merely hidden would
        // fail here.
        Assert.Null(game.World.Find<HeroPopup>(hiddenToo: true));
        Assert.Null(game.World.Find<CharacterPortraitRenderer>(hiddenToo: true));
        Assert.Equal(PetType.Tiger, PlayerState.CharacterData.Pet?.Type);
        Assert.Same(PlayerState.CharacterData.Pet, game.World.Find<PetController>()!.Pet);
    }
}
