using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The card of one category of masteries, with the points that the hero has to spend on it.</summary>
public sealed class MasteryPopupTab : Card
{
    readonly Label _points = new() { Style = Style.Strong.At(24), TextAlign = Align.Centre };
    readonly NotificationDot _notification;

    public MasteryPopupTab(MasteryCategory category)
    {
        string title = category.Title;
        (Category, Name, Grow, Key, Sound) = (category, $"{title} tab", 1, Engine.Key.Digit1 + (int)category, "ItemTypeSelected");
        var icon = new Icon(MasteryTweakable.Instance.GetIconForCategory(category), 104) { Anchor = Anchor.Top };
        var caption = new Label(title, Style.Heading.At(28)) { TextAlign = Align.Centre };
        Children.Add(new Column { Anchor = Anchor.AlongMiddle, Spacing = 2, Children = { icon, caption, _points } });
        _notification = this.Put(new Panel { Anchor = Anchor.Fill, Margin = -Theme.Inner }).Create(NotificationDot.Template);
    }

    public MasteryCategory Category { get; }

    /// <param name="suffice">They would pay for a level, once its book is found.</param>
    public void UpdateVisuals(int masteryPoints, bool suffice, int notificationCount, bool selected)
    {
        IsSelected = selected;
        (_points.Text, _points.Colour) = (masteryPoints == 1 ? "1 point" : $"{masteryPoints} points", suffice ? Theme.Good : Theme.Muted);
        if (notificationCount > 0)
            _notification.ShowCounterNotification(NotificationDot.CounterAppearance.Plain, notificationCount);
        else
            _notification.HideNotification();
    }
}
