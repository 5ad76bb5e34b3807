/*
 * Lays out the details of one kind of enemy: a story window with the group's two totals side by
 * side under its words, and the name and values of a single enemy on a board below. The window and
 * the labels are fields, so that Describe can fill in their texts at the opening, while captions,
 * styles and spacing are settled here.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

partial class EnemyInfoPopup
{
    public static readonly Template<EnemyInfoPopup, Backdrop> Template = new("Enemy details", (popup, backdrop) =>
    {
        StoryWindow window = backdrop.Put(popup._window);
        (window.Close.IsActive, window.Close.Keys) = (true, Shortcuts.GoOn);
        window.Banner.Label.Style = Style.Number.At(34);   // it begins with a number
        window.CentreWords(letterSize: 30);
        // OpenAsync puts the quest's illustration in place of this one, and keeps the scene that
        // is already set when the quest has none.
        window.Illustration.Scene = "Illustrations/place_crypt";
        window.Choices.Children.Add(new Row
        {
            Spacing = Theme.Gap,
            Children = { Total("Group damage", popup._totalDps), Total("Group health", popup._totalHealth) },
        });
        window.Choices.Children.Add(new Board("inset")
        {
            Padding = Theme.Inner,
            Children = { new Column { Anchor = Anchor.Fill, Spacing = Theme.Near, Children = { popup._name, popup._stats } } },
        });
    });

    readonly StoryWindow _window = new();
    readonly Label _totalDps = TotalLabel(), _totalHealth = TotalLabel();
    readonly Label _name = new() { Style = Style.Strong.At(26).In(Theme.Gold), Wraps = false, Shrinks = true };
    readonly Label _stats = new() { Style = Style.Body.At(26) };

    static Label TotalLabel() => new() { Style = Style.Strong.At(34), TextAlign = Align.Centre, Wraps = false };

    static Board Total(string caption, Label value) => new("inset")
    {
        Grow = 1,
        Padding = 12,
        Children =
        {
            new Column { Anchor = Anchor.Fill, Children = { new Label(caption, Style.Body.In(Theme.Muted)) { TextAlign = Align.Centre }, value } },
        },
    };
}
