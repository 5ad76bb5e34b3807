/*
 * Adds an unseen board for each skill that has something to tell, the passive one first, and then
 * lets the counter turn from the old level to the new. After that the boards are revealed one by
 * one, each with a sound and a pause, and a press closes the popup.
 */
using Vantor.Audio;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Popups;

/// <summary>Celebrates a new level of a pet and tells how its skills have grown.</summary>
public sealed class PetLevelUpPopup() : LevelCelebration("Your pet has grown!", new(Theme.Gold))
{
    public static readonly Template<PetLevelUpPopup, Backdrop> Template =
        new("Pet level up", (popup, backdrop) => popup.Build(backdrop, popup._skills));

    readonly Column _skills = new() { Width = 700, Anchor = Anchor.Centre, Spacing = 12 };

    protected override string OpenSound => "pet_level_up";

    /// <param name="previousLevel">A copy of the pet from before it was fed.</param>
    public Task OpenAsync(Pet newLevel, Pet previousLevel, CancellationToken ct) => Show(async open =>
    {
        AddSkill(newLevel.PassiveIcon, newLevel.GetPassiveLevelUpText(previousLevel.Affix));
        AddSkill(newLevel.ActiveIcon, newLevel.GetActiveLevelUpText(previousLevel.Action));
        // Both shares are 0, so the bar runs from empty to full once and then gives way to the
        // words with the new level.
        await Counter.AdvanceAsync((previousLevel.PowerLevel, 0), (newLevel.PowerLevel, 0), open);
        // The array is taken before the first pause, so the loop doesn't enumerate the live
        // children across awaits.
        foreach (Element skill in _skills.Children.Cast<Element>().ToArray())
        {
            VantorAudio.HandleAudioEvent("SkillCheckAdd");
            skill.Reveal();
            await PauseBetweenGains(open);
        }
        await CloseAfter(UiUtils.WaitForPressAsync, open);
    }, ct);

    void AddSkill(string? icon, string gains)
    {
        // A skill without gains gets no board, and so no sound or pause either.
        if (gains == "")
            return;
        var line = new IconLabel(icon, gains, 80, Style.Speech) { Anchor = Anchor.Fill, Spacing = Theme.Inner, Label = { Grow = 1 } };
        _skills.Children.Add(new Board("inset") { Padding = new(Theme.Inner, 12), Opacity = 0, Children = { line } });
    }
}
