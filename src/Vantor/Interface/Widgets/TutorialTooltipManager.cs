using Vantor.Hero;

namespace Vantor.Interface.Widgets;

// PENDING(interface)
public sealed class TutorialTooltipManager : Component
{
    public void Setup(CharacterData characterData) { }
}
