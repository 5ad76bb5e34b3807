/*
 * Sends one event for each purchase or change of balance. Callers pass the change and its cause,
 * since these methods neither compute a difference nor look at a balance. The five token methods
 * choose only the event name and share TrackTokens, which also sends the total.
 */
using Vantor.GameData;
using Vantor.Hero.Items;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// What the hero gains and spends. A delta is the real change, after the balance has stopped at 0.
partial class AnalyticsSender
{
    public void TrackItemPurchase(Item item)
    {
        // AffixNames returns exactly four entries, so the fixed indexes below hold even for an
        // item without affixes.
        string[] affixes = AffixNames(item.AffixFlags);
        SendEvent(AnalyticsEventName.ItemPurchase, new()
        {
            { itemType, item.Kind },
            { itemPowerLevel, item.Definition.PowerLevel },
            { itemAffix1, affixes[0] },
            { itemAffix2, affixes[1] },
            { itemAffix3, affixes[2] },
            { itemAffix4, affixes[3] },
        });
    }

    public void TrackBookPurchase(BookRecord book) =>
        SendEvent(AnalyticsEventName.BookPurchase, new() { { bookMasteryType, book.MasteryType }, { bookMasteryLevel, book.Level } });

    /// <summary>
    /// Coins, trophies and XP go out as a change and a cause, without a balance. A delta of 0 isn't
    /// filtered here, so a caller that wants no event for it must skip the call.
    /// </summary>
    public void TrackCoinBalanceChange(int delta, string cause) =>
        SendEvent(AnalyticsEventName.GoldAmountChanged, new() { { goldDelta, delta }, { reason, cause } });

    public void TrackTrophyCountChanged(int delta, string cause) =>
        SendEvent(AnalyticsEventName.TrophyAmountChanged, new() { { trophyDelta, delta }, { reason, cause } });

    public void TrackXpAmountChanged(int delta, string cause) =>
        SendEvent(AnalyticsEventName.XpAmountChanged, new() { { xpDelta, delta }, { reason, cause } });

    /// <param name="type">"Weapon", "Spell" or "Skill".</param>
    public void TrackMasteryPointsChanged(string type, int delta, string cause) =>
        SendEvent(
            AnalyticsEventName.MasteryPointsAmountChanged, new() { { masteryPointsDelta, delta }, { masteryPointsType, type }, { reason, cause } });

    public void TrackReviveTokensChanged(int delta, string cause, int totalAmount) =>
        TrackTokens(AnalyticsEventName.ReviveTokenAmountChanged, delta, cause, totalAmount);

    public void TrackQuestSpeedupTokensChanged(int delta, string cause, int totalAmount) =>
        TrackTokens(AnalyticsEventName.QuestSpeedupTokenAmountChanged, delta, cause, totalAmount);

    public void TrackShopRefreshTokensChanged(int delta, string cause, int totalAmount) =>
        TrackTokens(AnalyticsEventName.ShopRefreshTokenAmountChanged, delta, cause, totalAmount);

    public void TrackDungeonEscapeTokensChanged(int delta, string cause, int totalAmount) =>
        TrackTokens(AnalyticsEventName.DungeonEscapeTokenAmountChanged, delta, cause, totalAmount);

    public void TrackSkillRerollTokensChanged(int delta, string cause, int totalAmount) =>
        TrackTokens(AnalyticsEventName.SkillRerollTokenAmountChanged, delta, cause, totalAmount);

    /// <summary>
    /// The token events share one set of keys, so the event name alone tells the kinds apart: a
    /// change of -1 with a total of 4 is tokenDelta -1 and tokenTotal 4 whichever token it was.
    /// </summary>
    void TrackTokens(AnalyticsEventName evt, int delta, string cause, int totalAmount) =>
        SendEvent(evt, new() { { tokenDelta, delta }, { reason, cause }, { tokenTotal, totalAmount } });
}
