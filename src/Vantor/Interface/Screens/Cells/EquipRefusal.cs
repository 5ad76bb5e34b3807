using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>Says why the hero can't wear an item, and is hidden when nothing speaks against it.</summary>
public sealed class EquipRefusal : Row
{
    readonly Label _reason = new() { Style = Style.Strong.At(23).In(Theme.Bad), Wraps = false, Shrinks = true };

    public EquipRefusal()
    {
        (Spacing, Gather) = (Theme.Near, Align.Centre);
        Children.Add(new Icon("lock", 34));
        Children.Add(_reason);
    }

    public void Show(CharacterData hero, Item item) => (IsActive, _reason.Text) = (!hero.CanEquip(item, out string reason), reason);
}
