/*
 * Pairs a tab's button with the panel it opens, and carries the badge for news. HeroPopup decides
 * which tab is open and calls SetOpen on all of them, so that one panel is active at a time.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The tab of one page, sticking out from behind the left edge of the hero's screen.</summary>
public sealed class HeroTab : Card
{
    /// <summary>
    /// The right padding is based on HiddenPart, which keeps icon and title clear of the strip
    /// behind the window.
    /// </summary>
    const float HiddenPart = 34, StepOut = 10;

    readonly Icon _icon;
    readonly Badge _badge = new Badge("!") { Anchor = Anchor.TopLeft, Margin = new(-6, -8, 0, 0), IsActive = false }.PoppingUp();

    public HeroTab(string title, string icon, Key key, HeroPanel panel)
    {
        (Title, Panel, Name, Key, Sound) = (title, panel, $"{title} tab", key, "ItemTypeSelected");
        (Width, Height, Padding) = (144, 118, new(0, 0, HiddenPart - Theme.Near, 0));
        _icon = this.Put(new Icon(icon, 62) { Anchor = Anchor.Top, Margin = 14 });
        Children.Add(new Label(title, Style.Strong.At(20)) { Anchor = Anchor.Bottom, Margin = new(4, 0, 0, 10), Wraps = false });
        Children.Add(_badge);
    }

    public string Title { get; }
    public HeroPanel Panel { get; }

    public bool HasNews
    {
        get => _badge.IsActive;
        set => _badge.IsActive = value;
    }

    /// <summary>
    /// An open tab takes no clicks, so its page can't be chosen again while it is shown. It also
    /// slides 10 units outwards and its icon grows to 1.2.
    /// </summary>
    public void SetOpen(bool isOpen)
    {
        (IsSelected, IsInteractable, Panel.IsActive) = (isOpen, !isOpen, isOpen);
        this.MoveTo(new(isOpen ? -StepOut : 0, 0, 0), Theme.Pop).Drop();
        _icon.ScaleTo(isOpen ? 1.2f : 1, Theme.Pop).Drop();
    }
}
