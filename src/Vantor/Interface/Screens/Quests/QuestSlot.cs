/*
 * Shows one free quest slot in one of three states. ShowClaimable, ShowTimer and ShowLocked all
 * begin with Show, which resets what another state may have left behind, and then add their own.
 * While a due time is set, a component calls Tick every frame to keep the countdown current.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Quests;

/// <summary>A place for a generated quest that holds none: it can be claimed, waits for its quest, or is locked.</summary>
public sealed class QuestSlot : NoticeRow
{
    const float FarHeight = 64;

    readonly IconLabel _reward = new("experience");
    readonly Beacon _glow = new() { Margin = new(-26, -4, -22, -4) };
    /// <summary>
    /// Set only while the slot waits for a quest; null makes Tick do nothing.
    /// </summary>
    DateTimeOffset? _dueAt;
    /// <summary>
    /// The last whole second written. ShowTimer sets it to -1, which no countdown reaches, so the
    /// first Tick writes the text.
    /// </summary>
    long _shownSeconds;

    public QuestSlot() : base("lock")
    {
        _reward.Children.Move(_reward.Icon, 1);
        XpFlyer = _reward.Icon.Add<ResourceFlyer>(flyer => flyer.Type = VantorResources.Resource.Xp);
        End.Children.Add(_reward);
        End.Children.Add(ClaimButton);
        Children.Add(_glow);
        Children.Move(_glow, 0);
        Add<Ticker>();
    }

    public PushButton ClaimButton { get; } = new("Claim", Tone.Gold) { Name = "Claim slot", Width = 210, Height = 62 };

    public ResourceFlyer XpFlyer { get; }

    public void ShowClaimable(int experience)
    {
        Show("quest", "New Quest Slot", Theme.Gold, isClaimable: true);
        _reward.Text = $"Rewards: {experience}";
    }

    public void ShowTimer(DateTimeOffset dueAt)
    {
        // Must come before the due time is set, because Show clears it.
        Show("timer", "", Theme.Parchment);
        (_dueAt, _shownSeconds) = (dueAt, -1);
        // Writes the countdown right away, as Show has left the text empty.
        Tick();
    }

    /// <param name="isNext">The slots after the next one recede, so that a new player's log isn't a wall of locks.</param>
    public void ShowLocked(int trophies, bool isNext)
    {
        Show("lock", $"Reach {trophies}{RichText.Sprite("Trophy")} to open this Quest Slot", Theme.Muted);
        // Must follow Show, which restores the usual height and full opacity.
        if (!isNext)
            (Height, Opacity) = (FarHeight, 0.5f);
    }

    void Show(string icon, string text, Colour colour, bool isClaimable = false)
    {
        Icon.Show(icon);
        (Text, Label.Colour, _dueAt) = (text, colour, null);
        (Height, Opacity, Scale) = (UsualHeight, 1, Vector3.One);
        End.IsActive = _glow.IsActive = isClaimable;
        Image = isClaimable ? "panels/card_normal" : "panels/card_disabled";
    }

    void Tick()
    {
        if (_dueAt is not { } dueAt)
            return;

        TimeSpan left = dueAt - Game.Clock.GetUtcNow();
        // Cuts off fractions and stops at zero, so the text is rewritten once a second: 61.7 and
        // 61.2 seconds both give 61, and an overdue slot stays at 0.
        long seconds = Math.Max(0, (long)left.TotalSeconds);
        if (seconds != _shownSeconds)
            (_shownSeconds, Text) = (seconds, $"New quest in {Numbers.Countdown(left)}");
    }

    sealed class Ticker : Component
    {
        protected override void OnUpdate() => ((QuestSlot)Object).Tick();
    }
}
