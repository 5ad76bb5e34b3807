using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>A bonus that lasts for the run. It is seen only while there is one, and its tooltip explains it.</summary>
public sealed class BuffBadge : Board
{
    readonly IconLabel _caption;
    readonly string _unit;

    public BuffBadge(string icon, string unit, string tooltipId) : base("hud")
    {
        (Name, Height, Padding, IsActive, _unit) = (icon, 44, new(10, 0, 22, 0), false, unit);
        _caption = this.Put(new IconLabel(icon, "", 38, Style.Strong.At(20)) { Anchor = Anchor.Centre });
        Add<TooltipTrigger>(tooltip => tooltip.TextId = tooltipId);
    }

    public int Amount
    {
        get;
        set
        {
            if (value == field)
                return;
            (field, IsActive, _caption.Text) = (value, value > 0, $"+{value}{_unit}");
            if (IsActiveInWorld)
                this.PlayMotion("BadgePulse").Drop();
        }
    }
}
