/*
 * Runs by itself from OnStart, with no method to open it. GreetAsync hides the backdrop, waits
 * until the world has a DungeonMain, and then shows the news with the gift. The click on the
 * button accepts the gift, and the popup destroys itself once Show is over.
 */
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>Greets a player whose save came from an older version with a gift, as soon as the town is there. It removes itself.</summary>
public sealed class WhatsNewPopup : Popup
{
    public const string Path = "WhatsNewPopup";

    public static readonly Template<WhatsNewPopup, Backdrop> Template = new(Path, (popup, backdrop) => backdrop.Children.Add(
        new Window(WindowSize.Small with { Height = null }, "What's New", canClose: false)
        {
            Body = { Children = { popup._news, popup._gift } },
            Footer = { Children = { popup._claim } },
        }));

    readonly Label _news = new("", Style.Speech) { TextAlign = Align.Centre };
    readonly RewardCard _gift = new("token_reroll", "Reroll", Theme.Gold) { Anchor = Anchor.Centre };
    readonly PushButton _claim = new("Claim", Tone.Gold) { Width = 360, Sound = "purchase", Keys = Shortcuts.GoOn };

    protected override void OnStart() => GreetAsync(Token).Drop(this);

    async Task GreetAsync(CancellationToken token)
    {
        // The wait below may take a while, and the backdrop mustn't be seen in the meantime.
        Backdrop.IsActive = false;
        await Frame.Until(() => Game.World.Find<DungeonMain>() is not null, token);
        (Backdrop.IsActive, _news.Text) = (true, Prose.WhatsNew.Text);
        // This only shows the number. The gift is accepted after the click, so a cancellation
        // before that leaves it unaccepted.
        _gift.CountTo(HeroTrades.UpdateGiftTokens, sign: "+", turn: 3);

        await Show(async open =>
        {
            await _claim.NextClick(open);
            PlayerState.CharacterData.AcceptUpdateGift();
        }, token);
        Object.Destroy();
    }
}
