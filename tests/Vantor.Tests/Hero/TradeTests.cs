/*
 * Puts every trade in one table through the same test: it is refused on a bare hero, then
 * prepared, made, compared with what is stored, and refused once more. Each entry pairs a Prepare,
 * which provides the coins, goods or tokens, with a Make, which performs the trade. The stored
 * hero and bag are compared as text, so a change in either half is noticed.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;

namespace Vantor.Tests.Hero;

/// <summary>The trades without a screen. What each of them costs and brings is in the tests of its screen.</summary>
public sealed class TradeTests : HeroTest
{
    const int Price = 10;

    /// <summary>
    /// The actions look up Hero, PlayerState and Tiger when they run, not when the table is built,
    /// so one static table serves the fresh hero of each test.
    /// </summary>
    static readonly Dictionary<string, (Action Prepare, Action Make)> Trades = new()
    {
        ["buy an item"] = (Earn, () => PlayerState.Items.Buy(new(0, Make<Ring>(1), Price))),
        ["buy fish"] = (Earn, () => PlayerState.Fishes.Buy(new(0, Fish, Price))),
        ["buy baits"] = (Earn, () => PlayerState.Baits.Buy(new(0, BaitShopRecord.FromCSV()[0], Price))),
        ["buy a book"] = (() => Hero.AddCoins(3 * Book.Cost, Reason), () => Hero.BuyBook(Book)),
        ["buy new goods"] = (() => Hero.AddShopRefreshTokens(1, Reason), () => Restocking.OfBaits(Hero).BuyNewGoods()),
        ["scrap"] = (() => PlayerState.DebugBag.Items.Add(Make<Ring>(1)), () => PlayerState.Items.Scrap(PlayerState.Items[^1])),
        ["sell a fish"] = (() => PlayerState.DebugBag.Fishes[Fish] = 1, () => PlayerState.Fishes.SellOne(Fish)),
        ["sell all fish"] = (() => PlayerState.DebugBag.Fishes[Fish] = 4, () => PlayerState.Fishes.SellAll(Fish)),
        ["feed"] = (() => PlayerState.DebugBag.Fishes[Meal.Fish!] = 3 * Meal.Amount, () => PlayerState.Fishes.Feed(Tiger, 0)),
        ["fish"] = (() => PlayerState.DebugBag.Baits[Bait] = 1, Catch),
        ["leave the pet"] = (() => Hero.EquipPet(Tiger, equippedByPlayer: false), () => PlayerState.Pets.LeaveAtHome(Tiger)),
        ["learn"] = (Study, () => Hero.Learn(Book)),
        ["reroll"] = (() => Hero.AddSkillRerollTokens(1, Reason), () => Hero.PayForReroll(Reason)),
        ["escape"] = (() => Hero.AddDungeonEscapeTokens(1, Reason), () => Hero.PayForEscape()),
        ["revive"] = (() => Hero.AddReviveTokens(1, Reason), () => Hero.Revive()),
        ["speed up"] = (() => Hero.AddQuestSpeedupTokens(1, Reason), () => Hero.SpeedUpQuest()),
    };

    public TradeTests()
    {
        PlayerState.DebugBag.Pets.Add(Pet.CreatePet(PetType.Tiger, 1)!);
        // Meal reads the first food request of the tiger, so the pet must be in the bag and its
        // requests set before a trade runs.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, Hero.GetPetFeedingData());
        // Adding the negative count leaves 0 tokens. With any left, the trades paid with them
        // could be made before Prepare, and the first refusal would not come.
        Hero.AddShopRefreshTokens(-Hero.ShopRefreshTokens, Reason);
        Hero.AddQuestSpeedupTokens(-Hero.QuestSpeedupTokens, Reason);
    }

    public static TheoryData<string> Names => [.. Trades.Keys];

    static FishRecord Fish => FishRecord.GetAllFishes().First();
    static BaitRecord Bait => BaitRecord.FromCSV()[0];
    static BookRecord Book => BookRecord.GetBookRecord(MasteryType.Sword, 2);
    static Pet Tiger => PlayerState.Pets[0];
    static FoodRequest Meal => Tiger.FoodRequests[0];

    string Stored => $"{Game.Preferences.Text($"{SaveKey}_characterData")} {Game.Preferences.Text($"{SaveKey}_inventory")}";

    [Theory]
    [MemberData(nameof(Names))]
    public void A_trade_is_saved_whole_and_one_that_cannot_be_made_changes_nothing(string name)
    {
        (Action prepare, Action make) = Trades[name];
        AssertRefused(make);

        prepare();
        // Saved after preparing, so that the difference found below comes from the trade alone.
        string before = SaveNow();
        make();
        string after = Stored;
        Assert.NotEqual(before, after);
        // Saving again changes nothing, which shows that the trade had already stored its whole
        // effect, both what it cost and what it brought.
        Assert.Equal(after, SaveNow());

        AssertRefused(make);
    }

    /// <summary>
    /// Gives 30 coins for a price of 10. The 20 left over show that the second refusal does not
    /// come from a lack of coins.
    /// </summary>
    static void Earn() => Hero.AddCoins(3 * Price, Reason);

    static void Study()
    {
        Hero.AddBook(Book);
        Hero.AddMasteryPoints(Book.Category, 3 * Book.SkillPointCost, Reason);
    }

    /// <summary>
    /// Roll and show return finished tasks, so the catch succeeds at once and the blocking wait
    /// needs no game loop.
    /// </summary>
    static void Catch() => PlayerState.Baits
        .FishAsync(Bait, Fish, PlayerState.Fishes, roll: () => Task.FromResult((true, 0)), show: _ => Task.CompletedTask).GetAwaiter().GetResult();

    void AssertRefused(Action make)
    {
        string before = SaveNow();
        Assert.Throws<InvalidOperationException>(make);
        // Saves before comparing, because a refused trade could have changed the hero in memory
        // without storing it.
        Assert.Equal(before, SaveNow());
    }

    string SaveNow()
    {
        PlayerState.SaveState();
        return Stored;
    }
}
