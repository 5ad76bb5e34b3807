/*
 * Runs the hero's level-up as one sequence inside Show. GainsBetween lists the gains in groups,
 * and LayOut turns those above zero into unseen cards before the counter moves. After the counter
 * has turned over, RevealAsync shows one group after another, and the popup then waits for input.
 * Tutorial tooltips are hidden for as long as this lasts.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Popups;

/// <summary>Celebrates a new level of the hero and lists what it brought. All of it has been given already.</summary>
public sealed class LevelUpPopup() : LevelCelebration("Level up!", new(Theme.Experience))
{
    const int CardsInRow = 5;

    public static readonly Template<LevelUpPopup, Backdrop> Template = new("Level up", (popup, backdrop) => popup.Build(backdrop, popup._cards));

    readonly Grid _cards = new() { Anchor = Anchor.Centre, Spacing = Theme.Gap };

    protected override string OpenSound => "level_up";

    /// <param name="newXp">The experience within <paramref name="newLevel"/>.</param>
    public Task OpenAsync(int newXp, XpLevelRecord newLevel, int previousXp, XpLevelRecord previousLevel, CancellationToken ct) => Show(async open =>
    {
        TutorialTooltipManager.HideAll();
        // The finally brings the tooltips back when the popup is cancelled or a step throws, too.
        try
        {
            (RewardCard Card, int Amount)[][] groups = LayOut(GainsBetween(previousLevel, newLevel));
            await Counter.AdvanceAsync(Progress(previousLevel, previousXp), Progress(newLevel, newXp), open);
            foreach ((RewardCard Card, int Amount)[] group in groups)
                await RevealAsync(group, open);
            await CloseAfter(UiUtils.WaitForInput, open);
        }
        finally
        {
            TutorialTooltipManager.Show();
        }
    }, ct);

    /// <summary>
    /// 50 of 200 give a share of 0.25. Math.Max keeps a level with no experience to gain from
    /// dividing by zero. A share of 0 in the new level makes the counter show words in place of its
    /// bar.
    /// </summary>
    static (int Level, float Share) Progress(XpLevelRecord level, int experience) =>
        (level.XpLevel, (float)experience / Math.Max(1, level.XpForLevel));

    /// <summary>In the groups that appear together. Points and tokens are those of the level that is left.</summary>
    static Gain[][] GainsBetween(XpLevelRecord left, XpLevelRecord reached) =>
    [
        [new("heart", "Health", Theme.Health, reached.Health - left.Health)],
        [new("mana", "Mana", Theme.Mana, reached.Mana - left.Mana)],
        [
            new("masteries_weapon", "Combat Mastery", Theme.Gold, left.WeaponMastery),
            new("masteries_spell", "Spell Mastery", Theme.Gold, left.SpellMastery),
            new("masteries_skill", "Skill Mastery", Theme.Gold, left.SkillPoints),
        ],
        [
            new("token_revive", "Revive", Theme.Muted, left.ReviveTokens),
            new("token_speed_up", "Quest speed-up", Theme.Muted, left.QuestSpeedupTokens),
            new("token_reset_shop", "Shop refresh", Theme.Muted, left.ShopRefreshTokens),
            new("token_escape", "Escape", Theme.Muted, left.DungeonEscapeTokens),
            new("token_reroll", "Reroll", Theme.Muted, left.SkillRerollTokens),
        ],
    ];

    static Task RevealAsync((RewardCard Card, int Amount)[] group, CancellationToken token)
    {
        VantorAudio.HandleAudioEvent("SkillCheckAdd");
        // The sound plays once for the group, while its cards get the turns 0, 2, 4 and so on by
        // their place in it.
        foreach ((int place, (RewardCard card, int amount)) in group.Index())
            card.CountTo(amount, sign: "+", turn: 2 * place);
        return PauseBetweenGains(token);
    }

    /// <summary>All cards take their places at once, unseen, so that the window keeps its size.</summary>
    (RewardCard Card, int Amount)[][] LayOut(Gain[][] groups)
    {
        (RewardCard, int)[][] cards = [.. groups.Select(group => group.Where(gain => gain.Amount > 0).Select(Place).ToArray())];
        // ToArray has already run Place for each gain that is kept, so the grid holds all the
        // cards by now and can be counted.
        int count = _cards.Children.Count;
        // Up to five cards stay in one row, and more are split over two: 7 cards give 4 columns,
        // so rows of 4 and 3.
        _cards.Columns = count <= CardsInRow ? count : (count + 1) / 2;
        // There is one gap fewer than there are columns, hence the subtraction.
        MakeRoom((_cards.Columns * (RewardCard.UsualWidth + Theme.Gap)) - Theme.Gap);
        // A group without cards is dropped, or it would still cost a sound and a pause.
        return [.. cards.Where(group => group.Length > 0)];

        (RewardCard, int) Place(Gain gain) => (_cards.Put(new RewardCard(gain.Icon, gain.Caption, gain.Light) { Opacity = 0 }), gain.Amount!.Value);
    }

    /// <summary>
    /// Amount may be null. The test for more than zero in LayOut is false for null as well, so
    /// Place can read the value.
    /// </summary>
    sealed record Gain(string Icon, string Caption, Colour Light, int? Amount);
}
