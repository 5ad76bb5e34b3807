/*
 * Builds the two layouts of a challenge row, a tall one with a claim button and a low one without,
 * out of the same fields. Each hands its arrangement to Build, which puts it on the card together
 * with the locked label. Configure and ConfigureLocked then fill the fields and choose which of
 * the two is seen, so they work alike for either layout.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

// Both layouts are as wide as the column that they stand in.
partial class ProgressChallengeItem
{
    /// <summary>For the quest log, with room for the claim button.</summary>
    public static readonly Template<ProgressChallengeItem, Panel> Template = new("Challenge", (row, root) => row.Build(root, height: 200, new Column
    {
        Spacing = Theme.Near,
        Children =
        {
            new Row { Spacing = Theme.Gap, Children = { row._icon, row._description } },
            row._bar,
            new Row { Height = 56, Spacing = Theme.Near, Children = { row._rewardsCaption, row.RewardLine(), new Spacer(), row.ClaimButton } },
        },
    }));

    /// <summary>For lists that are only read.</summary>
    public static readonly Template<ProgressChallengeItem, Panel> CompactTemplate = new("Challenge", (row, root) =>
    {
        // The claim button is left out of this layout, so setting it active in Configure shows
        // nothing here.
        var heading = new Row { Height = 40, Spacing = Theme.Near, Children = { row._description, row._rewardsCaption, row.RewardLine() } };
        var lines = new Column { Grow = 1, Spacing = 4, Children = { heading, row._bar } };
        row.Build(root, height: 104, new Row { Spacing = Theme.Gap, Children = { row._icon, lines } });
    });

    readonly Card _card = new() { IsPassive = true, Anchor = Anchor.Fill, Padding = new(Theme.Inner, 0) };
    readonly Icon _icon = new(null, 70);
    readonly Label _description = new() { Style = Style.Strong, Grow = 1, Shrinks = true };
    readonly ProgressBar _bar = new(Theme.Gold, height: 30);
    /// <summary>
    /// Configure shows it only for a finished challenge that can't be claimed from this row, where
    /// it takes the place of the button.
    /// </summary>
    readonly Label _rewardsCaption = new("Rewards:", Style.Body.In(Theme.Good));
    readonly Label _rewards = new() { Style = Style.Strong.At(26), Wraps = false };
    readonly IconLabel _locked = new("lock", "", 52, Style.Body.At(24).In(Theme.Muted)) { Anchor = Anchor.Centre, IsActive = false };
    /// <summary>
    /// Set by Build. ShowLook switches it, so a row has to be built from a template before it is
    /// configured.
    /// </summary>
    Element _challenge = null!;

    public PushButton ClaimButton { get; } = new("Claim") { Width = 188, Height = 56, IsActive = false };

    /// <summary>Sends the experience from the reward to the level bar.</summary>
    public ResourceFlyer ResourceFlyer { get; } =
        new Icon("experience", 40) { Opacity = 0, Anchor = Anchor.Left }.Add<ResourceFlyer>(flyer => flyer.Type = VantorResources.Resource.Xp);

    /// <summary>
    /// The flyer's icon is transparent and shares the panel with the reward text, which makes the
    /// experience set out from there.
    /// </summary>
    Panel RewardLine() => new() { Children = { ResourceFlyer.Object, _rewards } };

    void Build(Panel root, float height, Element challenge)
    {
        (root.Height, root.MinWidth, _challenge, challenge.Anchor) = (height, 440, challenge, Anchor.AlongMiddle);
        _card.Children.Add(challenge);
        // Lies in the same card as the challenge. ShowLook keeps just one of them active, so they
        // don't overlap on screen.
        _card.Children.Add(_locked);
        root.Children.Add(_card);
    }
}
