/*
 * Opens the backpack popup over a prepared hero and checks the cells, labels and keys it shows,
 * and how it closes. The tests change the hero before OpenBackpack, which passes that hero to the
 * popup and lets the screen settle. Opening is not just a view: it also completes the tutorial
 * step for the backpack.
 */
using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;

namespace Vantor.Tests.Interface.Screens.Heroes;

public sealed class BackpackPopupTests : HeroScreenTest
{
    [Fact]
    public void It_shows_the_loot_unidentified_with_the_books_last_and_the_keys()
    {
        BookRecord book = BookRecord.GetBookRecord(MasteryType.Sword, 3);
        Hero.AddLootItems([new LootDropBook(book), new LootDropItem(Make<Bow>(2)), new LootDropCoins(143)]);

        OpenBackpack("Moon Key");

        // The book went in first but comes last. The bow hides behind the name "Loot", while the
        // book shows its shop name; the coins get no cell, just a label.
        Assert.Equal(["Loot", book.ShopName], All<GoodsCell>().Select(cell => cell.Name));
        Assert.Contains("<sprite name=\"Coin\">143", Texts);
        Assert.Equal((true, false), (Shows("Moon Key"), Shows("Sun Key")));
        Assert.True(Hero.IsTutorialStepCompleted(TutorialInstructionStep.Backpack));
    }

    [Fact]
    public void A_tiger_counts_for_the_hits_per_second()
    {
        Pet tiger = Pet.CreatePet(PetType.Tiger, 5)!;
        Hero.EquipPet(tiger, equippedByPlayer: false);
        int bonus = ((TigerPetAffix)tiger.Affix).AttackSpeedBonus;

        OpenBackpack();

        // With a bonus of 20 and a cooldown of 0.5 this reads (100 + 20) / 100 / 0.5 = 2.40.
        Assert.Contains($"Hits per second:\n{(100 + bonus) / 100f / Hero.Weapon.AttackCooldown:0.00}<sprite name=\"AttackSpeed\">", Texts);
        Assert.Contains(Texts, text => text.EndsWith($"\n+{bonus}%<sprite name=\"AttackSpeed\">"));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 3)]
    public void Any_token_unlocks_the_three_that_serve_in_a_dungeon(int refreshTokens, int pills)
    {
        Hero.AddShopRefreshTokens(refreshTokens, Reason);

        OpenBackpack();

        Assert.Equal((pills, pills > 0), (All<TokenPill>().Length, Hero.IsInventoryUnlocked));
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.B)]
    [InlineData(null)]
    public void A_key_or_a_click_beside_it_closes_it_while_the_world_stands_still(Key? key)
    {
        using IDisposable pause = Time.Pause();
        OpenBackpack();

        // Null stands for a click near the window's corner, beside the popup.
        if (key is null)
            Game.ClickAt(new(5, 5));
        else
            Game.Strike(key.Value);
        Settle();

        // The popup ended by itself; a cancelled visit would not pass.
        Assert.True(Visit.IsCompletedSuccessfully);
    }

    void OpenBackpack(params string[] keys) =>
        Open(BackpackPopup.Template, (popup, token) => popup.OpenAsync(Hero, keys.ToDictionary(key => key, _ => 1), token));
}
