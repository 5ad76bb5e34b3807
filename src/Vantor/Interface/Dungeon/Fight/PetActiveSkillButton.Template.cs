/*
 * Puts the pet's button, its red halo and its counter into a panel; halo and counter start hidden
 * and the button locked, until PlayDangerAnimation, SetUsagesLeft and SetProgress change that.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

partial class PetActiveSkillButton
{
    const float Side = 122;

    public static readonly Template<PetActiveSkillButton, Panel> Template = new("Pet button", (skill, panel) =>
    {
        panel.PoppingUp().Children.Add(skill._alarm);
        panel.Put(skill._button).Children.Add(skill._usagesLeft);
    });

    readonly Halo _alarm = new(Theme.Health, 2.6f * Side) { Name = "Danger", IsActive = false };
    readonly RoundButton _button = new("pet_attack", Key.Q, Side) { Name = "Pet", IsInteractable = false };
    readonly Badge _usagesLeft = new() { Name = "Uses left", Anchor = Anchor.BottomRight, Margin = new(0, 0, -4, 0), IsActive = false };
}
