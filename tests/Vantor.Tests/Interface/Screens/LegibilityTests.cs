/*
 * Fills the screens with the large numbers of a veteran hero and looks for labels that are too
 * small or outgrow their place. The tests go through the choices on a screen and gather what
 * Game.CrampedTexts finds after each step in _cramped, which must be empty at the end. The
 * backpack test checks one popup per species directly.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Shops;
using Vantor.Prototypes;
using Vantor.Tests.Interface.Screens.Heroes;

namespace Vantor.Tests.Interface.Screens;

/// <summary>All books, fish, baits and pets on their screens, with the numbers of a late game: no text is cut or tiny.</summary>
public sealed class LegibilityTests : HeroScreenTest
{
    /// <summary>
    /// Gathered rather than asserted at once, so a failure lists the cramped texts of the whole
    /// walk, each one once.
    /// </summary>
    readonly HashSet<string> _cramped = [];

    /// <summary>
    /// xUnit creates a new instance for each test case, so each starts from this hero.
    /// </summary>
    public LegibilityTests() => (SampleHero.Veteran with { Level = 50, Coins = 600_000, Stock = 1200, Tokens = 100, SpareItems = 60 }).Apply();

    [Fact]
    public void Every_book_fits_into_the_shop()
    {
        Open(BookShop.Template, (shop, token) => shop.OpenAsync(Hero, BookRecord.FromCSV(), token));
        ChooseEach<Card>();
        Assert.Empty(_cramped);
    }

    [Fact]
    public void Every_mastery_fits_into_its_drawer()
    {
        Open(MasteryPopup.Template, (screen, token) => screen.OpenAsync(Hero, null, token));
        foreach (MasteryPopupTab tab in All<MasteryPopupTab>())
        {
            Click(tab.Name);
            foreach (MasteryPopupTitleBar bar in All<MasteryPopupTitleBar>())
            {
                // A click on an open bar would close it, and its levels would go unchecked.
                if (!bar.Expanded)
                    Click(bar.Header.Name);
                _cramped.UnionWith(Game.CrampedTexts());
            }
        }
        Assert.Empty(_cramped);
    }

    [Fact]
    public void Every_item_pet_and_fish_fits_on_its_page()
    {
        OpenHero();
        ChooseEach<InventoryItemImage>();
        Click("Pets tab");
        ChooseEach<PetItemImage>();
        Click("Inventory tab");
        ChooseEach<FishItem>();
        Assert.Empty(_cramped);
    }

    [Theory]
    [InlineData(PetType.Tiger, @"^\d+<Health>\n\d+-\d+<Attack>\n\+\d+%<AttackSpeed>$")]
    [InlineData(PetType.Dragon, @"^[\d.]+s<Stun>\n\d+-\d+<Attack>$")]
    [InlineData(PetType.Phoenix, @"^\d+<Attack>\n\d+-\d+<AddHealth>$")]
    public void The_backpack_has_room_for_what_each_pet_does(PetType species, string pattern)
    {
        // Single needs the sample hero to own exactly one pet of the species.
        Hero.EquipPet(PlayerState.Pets.Single(pet => pet.Type == species), equippedByPlayer: false);
        Open(BackpackPopup.Template, (popup, token) => popup.OpenAsync(Hero, new Dictionary<string, int>(), token));

        // Shortens the sprite tags to keep the patterns readable: <sprite name="Health"> becomes
        // <Health>.
        Assert.Matches(pattern, BackpackPopup.GetPetCombatDescription(Hero.Pet!).Replace("sprite name=", "").Replace("\"", ""));
        Assert.Empty(Game.CrampedTexts());
    }

    // Past the pointer, since most of them lie below the edge of their list.
    void ChooseEach<T>() where T : Element
    {
        T[] choices = [.. All<T>().Where(choice => choice.Clicked is not null)];
        // Without this an empty list would pass with nothing checked.
        Assert.NotEmpty(choices);
        foreach (T choice in choices)
        {
            choice.Clicked!(default);
            // One frame lets the screen take up the choice before its labels are measured.
            Game.RunFrame();
            _cramped.UnionWith(Game.CrampedTexts());
        }
    }
}
