using Vantor.Hero.Pets;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Fight;

// PENDING(fight hud)
public sealed class PetActiveSkillButton : Component
{
    readonly Button _button = StandIn.Button("Pet", Key.Q);

    public static readonly Template<PetActiveSkillButton, Panel> Template = new("Pet button", (skill, panel) =>
    {
        panel.Anchor = Anchor.BottomLeft;
        panel.Children.Add(skill._button);
    });

    public void SetSprite(string? sprite) { }

    public void SetUsagesLeft(int amount) { }

    public void SetProgress(float progress) => _button.IsInteractable = progress == 0;

    public void PlayDangerAnimation(bool shouldPlay) { }

    public Task WhenTapAsync(CancellationToken ct) => _button.NextClick(ct);
}
