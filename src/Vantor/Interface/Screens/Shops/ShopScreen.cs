using Vantor.Audio;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Shops;

/// <summary>
/// What all shops do: lay out their goods, show the chosen one, sell it, and take a token for new goods.
/// Every trade is made and saved within its click, so closing the shop never cuts one in half.
/// </summary>
public abstract partial class ShopScreen<TGoods, TCell> : Popup where TCell : GoodsCell
{
    readonly List<Shelf> _shelves = [];
    Restocking? _restocking;
    Shelf? _chosen;

    /// <summary>What is still on offer, in the order of the cards.</summary>
    public IReadOnlyList<Offer<TGoods>> Offers => _shelves.ConvertAll(shelf => shelf.Offer);

    protected CharacterData Hero { get; private set; } = null!;

    /// <summary>Goods are chosen as the button goes down, not as it comes up again.</summary>
    protected virtual bool ChoosesOnPress => false;

    /// <param name="restocking">Null for a shop without timer and refresh.</param>
    protected Task Serve(CharacterData hero, Restocking? restocking, CancellationToken token)
    {
        (Hero, _restocking, _window.ListFooter.IsActive) = (hero, restocking, restocking is not null);

        // At zero nothing is taken from under the player's hand: the new goods come with the next visit.
        _timeLeft.End = restocking?.NextTime;
        LayOutGoods();
        return Show(open =>
        {
            (_buy.Clicked, _refresh.Clicked) = (_ => Buy(open), _ => Refresh());
            return _window.Close.NextClick(open);
        }, token);
    }

    /// <summary>The unsold goods of the present roll, after a new roll if one is due.</summary>
    protected abstract IEnumerable<Offer<TGoods>> GetOffers();

    protected abstract TCell CreateCell(float size);

    /// <summary>Called again whenever the purse has changed.</summary>
    protected abstract void ShowOffer(TCell cell, Offer<TGoods> offer);

    protected abstract void ShowDetails(TGoods goods);

    protected abstract void Sell(Offer<TGoods> offer);

    /// <summary>Follows a purchase that has been saved. The token ends with the visit.</summary>
    protected virtual Task Celebrate(TGoods goods, TCell cell, CancellationToken token)
    {
        SendHome(cell);
        return Task.CompletedTask;
    }

    /// <summary>The tab of the town on which the player will find what was bought.</summary>
    protected virtual BottomBarButton HomeOn(BottomBar bar) => bar.HeroButton;

    void LayOutGoods()
    {
        _shelves.Clear();
        _grid.Children.Clear();
        _window.List.Scroll.Offset = 0;
        foreach (Offer<TGoods> offer in GetOffers())
            Shelve(offer);

        _tokens.Show(Hero);
        _refresh.IsInteractable = Hero.ShopRefreshTokens > 0;
        _refresh.Price = $"{RichText.Sprite("token_reset_shop")} {Numbers.Demand("1", isMet: _refresh.IsInteractable)}";
        Choose(null);
    }

    void Shelve(Offer<TGoods> offer)
    {
        TCell cell = CreateCell(CellSize);
        var shelf = new Shelf(offer, _grid.Put(CardFor(cell, $"Offer {offer.Slot}")), cell);
        ShowOffer(cell, offer);
        Action<PointerEvent> choose = _ => Choose(_chosen == shelf ? null : shelf);
        if (ChoosesOnPress)
            shelf.Card.Pressed = choose;
        else
            shelf.Card.Clicked = choose;
        shelf.Card.PopIn(turn: _shelves.Count).Drop();
        _shelves.Add(shelf);
    }

    void Choose(Shelf? shelf)
    {
        _chosen?.Card.IsSelected = false;
        _chosen = shelf;
        (_details.IsActive, _keeper.IsActive, _soldOut.IsActive) = (shelf is not null, shelf is null, _shelves.Count == 0);
        _greeting.IsActive = _shelves.Count > 0;
        _buy.IsInteractable = shelf?.Offer.Price <= Hero.Coins;
        _buy.Text = shelf?.Offer.Price == 0 ? "Get" : "Buy";
        _buy.Price = shelf?.Offer.Price is > 0 and int price ? Numbers.Price(price, Hero.Coins) : "";
        if (shelf is not null)
        {
            shelf.Card.IsSelected = true;
            ShowDetails(shelf.Offer.Goods);
        }

        Element shown = shelf is null ? _keeper : _details;
        shown.Opacity = 0;
        shown.FadeTo(1, Theme.Fade).Drop();
    }

    void Buy(CancellationToken token)
    {
        Shelf sold = _chosen!;
        Sell(sold.Offer);
        VantorAudio.HandleAudioEvent("purchase");
        _shelves.Remove(sold);
        _shelves.ForEach(shelf => ShowOffer(shelf.Cell, shelf.Offer));
        Choose(null);
        sold.Card.Vanish().Drop(this);
        Celebrate(sold.Offer.Goods, sold.Cell, token).Drop(this);
    }

    void SendHome(TCell cell)
    {
        if (Game.World.Find<BottomBar>() is not { } bar)
            return;
        ResourceFlyer flyer =
            cell.Icon.Add<ResourceFlyer>(way => (way.Duration, way.ExtraScaleInTheMiddle, way.ExtraScaleInTheEnd) = (0.7f, 0.4f, -0.6f));
        ResourceFlyerCanvas.FlyTo(flyer, count: 1, HomeOn(bar).Face);
    }

    void Refresh()
    {
        _restocking!.BuyNewGoods();
        LayOutGoods();
    }

    sealed record Shelf(Offer<TGoods> Offer, Card Card, TCell Cell);
}
