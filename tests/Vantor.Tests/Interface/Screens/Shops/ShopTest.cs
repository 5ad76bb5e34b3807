using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Shops;
using Vantor.Tests.Hero;

namespace Vantor.Tests.Interface.Screens.Shops;

/// <summary>A saved hero who visits shops as a player does.</summary>
public abstract class ShopTest : HeroTest
{
    protected CancellationTokenSource Town { get; } = new();
    protected Task Visit { get; private set; } = Task.CompletedTask;

    protected string[] Texts => [.. Game.Scenes.Current.FindAll<Label>().Select(label => label.Text)];
    protected Card[] Cards => [.. Game.Scenes.Current.FindAll<Card>()];

    /// <summary>All that the cards show.</summary>
    protected string[] Goods => [.. Cards.Select(card => $"{card.Name}: {card.Find<Cell>()!.Name}, {card.Find<Cell>()!.Amount.Text}")];

    protected static void Tune(Func<Tweakable.ShopTweakable, Tweakable.ShopTweakable> change) =>
        Tweakable.Instance = Tweakable.Instance with { Shop = change(Tweakable.Instance.Shop) };

    protected static void SetCoins(int coins) => Hero.AddCoins(coins - Hero.Coins, Reason);

    protected T Named<T>(string name) where T : Element => Game.Scenes.Current.FindAll<T>().Single(element => element.Name == name);

    protected void Open(string shop)
    {
        Visit = shop switch
        {
            nameof(Shop) =>
                Shop.Template.ShowAsync(it => it.OpenAsync(Hero, PlayerState.Items, Tweakable.Instance.Shop.RarityCostFactor, Town.Token)),
            nameof(BaitShop) => BaitShop.Template.ShowAsync(it => it.OpenAsync(Hero, PlayerState.Baits, Town.Token)),
            nameof(BookShop) => BookShop.Template.ShowAsync(it => it.OpenAsync(Hero, Hero.GetAvailableBooks(), Town.Token)),
            _ => PetShop.Template.ShowAsync(it => it.OpenAsync(Hero, PlayerState.Pets, PlayerState.Fishes, Town.Token)),
        };
        Settle();
    }

    protected void Close()
    {
        Game.Strike(Key.Escape);
        Game.RunUntilDone(Visit);
    }

    /// <summary>The game is killed with the shop open, started again, and the shop visited once more.</summary>
    protected void RestartInto(string shop)
    {
        Game.Scenes.Current.Children.Clear();
        Game.Run(0.1f);
        Reload();
        Open(shop);
    }

    protected void Buy(Card card)
    {
        Game.Click(card);
        Game.Click("Buy");
        Settle();
    }

    protected void Settle() => Game.Run(1);
}
