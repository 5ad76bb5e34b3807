/*
 * Passes on templates held by the widget classes. The four tooltips are one class,
 * InstructionTooltip, in a tutorial and a basic kind, each with an up and a down form.
 */
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay;

/// <summary>Tooltips, portraits and flying icons.</summary>
partial class Prefabs
{
    public Template<InstructionTooltip> FTUETooltipUp => InstructionTooltip.TutorialUp;
    public Template<InstructionTooltip> FTUETooltipDown => InstructionTooltip.TutorialDown;
    public Template<InstructionTooltip> BasicTooltipUp => InstructionTooltip.BasicUp;
    public Template<InstructionTooltip> BasicTooltipDown => InstructionTooltip.BasicDown;
    public Template<CharacterPortraitRenderer> CharacterPortraitRenderer => Interface.Widgets.CharacterPortraitRenderer.Template;
    /// <summary>
    /// Has the same type as the property above, so the compiler does not notice if the two are
    /// mixed up.
    /// </summary>
    public Template<CharacterPortraitRenderer> QuestMapCharacterRenderer => Interface.Widgets.CharacterPortraitRenderer.QuestMapTemplate;
    public Template<ResourceFlyerCanvas> ResourceFlyerCanvas => Interface.Widgets.ResourceFlyerCanvas.Template;
}
