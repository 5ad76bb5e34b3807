/*
 * Fills a challenge row from a tracker, or replaces its content with a line on why it is locked.
 * The public methods all go through ShowLook, which sets the card's look and swaps the challenge
 * for the locked label, so a row can be used again in either state. The caller decides whether a
 * finished challenge may be claimed here; that picks the button or the caption.
 */
using Vantor.GameData;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>One row in a list of challenges: under way, done with its reward, or still locked. Claiming is left to the list.</summary>
public sealed partial class ProgressChallengeItem : Component
{
    /// <summary>The challenge that it showed last.</summary>
    public ProgressChallengeTracker? Tracker { get; private set; }

    /// <summary>The experience, and the first kind of token that the challenge pays.</summary>
    public static string RewardsOf(ProgressChallengeTracker tracker)
    {
        (int Count, string Sprite)[] tokens =
        [
            (tracker.RewardShopRefreshTokens, "TokenResetShop"),
            (tracker.RewardReviveTokens, "TokenRevive"),
            (tracker.RewardQuestSpeedupTokens, "TokenSpeedUp"),
            (tracker.RewardDungeonEscapeTokens, "TokenEscapeQuest"),
            (tracker.RewardSkillRerollTokens, "TokenSkillReroll"),
        ];
        // Take comes before Prepend, so the experience is kept besides the one token. With 50
        // experience, 2 revive tokens and 1 reroll token, the text has 50 and 2 with their
        // sprites; the reroll token is left out, being later in the list.
        return string.Concat(tokens.Where(token => token.Count > 0).Take(1).Prepend((Count: tracker.RewardXp, Sprite: "XP"))
            .Select(reward => $"{reward.Count}{RichText.Sprite(reward.Sprite)}"));
    }

    public void Configure(ProgressChallengeTracker tracker, bool isClaimable)
    {
        Tracker = tracker;
        bool isDone = tracker.IsFinished;
        ShowLook(isDone ? Look.Selected : Look.Normal);
        _icon.Show(tracker.GetSprite());
        (_description.Text, _rewards.Text) = (tracker.GetDescription(), RewardsOf(tracker));
        // Progress beyond the goal is cut in the text: 7 of 5 reads 5/5.
        _bar.Text = $"{Math.Min(tracker.Progress, tracker.Amount)}/{tracker.Amount}";
        (_bar.Fill.Value, _bar.Fill.Colour) = (tracker.Progress / (float)tracker.Amount, isDone ? Theme.Good : Theme.Gold);
        (ClaimButton.IsActive, _rewardsCaption.IsActive) = (isDone && isClaimable, isDone && !isClaimable);
    }

    public void ConfigureLocked() => ShowLocked(Prose.NoMoreChallenges.Text);

    /// <param name="requirement">The trophies that open it.</param>
    public void ConfigureLocked(int requirement) => ShowLocked($"New challenge unlocks at {requirement}{RichText.Sprite("Trophy")}");

    protected override void OnUpdate()
    {
        if (ClaimButton.IsActiveInWorld)
            ClaimButton.Scale = new(1 + (0.05f * Motions.Pulse()));
    }

    void ShowLocked(string text)
    {
        ShowLook(Look.Disabled);
        (_locked.Text, ClaimButton.IsActive) = (text, false);
    }

    /// <summary>
    /// Disabled is what marks a row as locked; any other look brings the challenge back.
    /// </summary>
    void ShowLook(Look look) => (_card.FixedLook, _challenge.IsActive, _locked.IsActive) = (look, look != Look.Disabled, look == Look.Disabled);
}
