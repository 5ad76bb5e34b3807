/*
 * Builds a title above a plate with a line of text and a counter, out of fields that the banner
 * keeps. StartTemplate leaves the texts empty for SetupStartBanner to fill, while
 * TaskCompleteTemplate uses the same Build and then sets fixed texts of its own.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

partial class LevelBanner
{
    public static readonly Template<LevelBanner, Column> StartTemplate = new("Start banner", Build);

    public static readonly Template<LevelBanner, Column> TaskCompleteTemplate = new("Task complete banner", (banner, root) =>
    {
        Build(banner, root);
        banner.SetTitle("Task complete!", Theme.Good.Mix(Theme.Ink, 0.3f));
        banner._mission.Text = Prose.WayHomeOpen.Text;
        banner._counter.Icon.Show("portal");
        // Hides only the counter's text, as the portal icon beside it must stay visible; switching
        // off the whole counter would take both away.
        banner._counter.Label.IsActive = false;
    });

    readonly Banner _title = new("", Theme.Story) { Height = 100, MinWidth = 720, Anchor = Anchor.Centre };
    readonly Board _plate = new("toast") { Height = 84, Padding = new(40, 0), Anchor = Anchor.Centre };
    readonly Label _mission = new() { Style = Style.Speech, Wraps = false };
    readonly IconLabel _counter = new(null, "", 56, Style.Strong.At(28).In(Theme.Gold));

    static void Build(LevelBanner banner, Column root)
    {
        // Between the hero and his spells: above him stand the task and the enemies.
        (root.Anchor, root.Margin, root.Spacing, root.IgnoresPointer) = (Anchor.Bottom, new(0, 0, 0, 220), Theme.Near, true);
        banner._plate.Children.Add(new Row { Anchor = Anchor.Centre, Spacing = 24, Children = { banner._mission, banner._counter } });
        root.Children.Add(banner._title);
        root.Children.Add(banner._plate);
    }
}
