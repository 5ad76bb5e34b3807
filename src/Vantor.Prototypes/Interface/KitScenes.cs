/*
 * Lays out the interface kit on sheets, to be looked over by eye. Sheet puts the content of a
 * scene on a panel, and Left, Right, Story, Shop and Settings make that content. Line, Stack and
 * Filled turn lists of elements into rows and columns. The values are samples, and no click
 * handlers are attached here.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Interface;

/// <summary>The parts of the interface kit in all their states, and its windows with sample content.</summary>
public static class KitScenes
{
    /// <summary>
    /// Given to controls as FixedLook, so that a state such as Hover can be seen without a pointer
    /// on them.
    /// </summary>
    static readonly Look[] Looks = [Look.Normal, Look.Hover, Look.Pressed, Look.Disabled];

    /// <summary>
    /// Made anew at each read, apart from WidgetScene.Scene, which is one stored object.
    /// </summary>
    public static IEnumerable<TestScene> All =>
    [
        new("kit", scene => Sheet(scene, Halves(Left(), Right()))),
        new("kit-story", scene => Sheet(scene, Story())),
        new("kit-two-pane", scene => Sheet(scene, Shop())),
        new("kit-window", scene => Sheet(scene, Settings())),
        WidgetScene.Scene,
    ];

    /// <summary>A plain ground that fills the window.</summary>
    internal static Panel Sheet(Scene scene, Element content) =>
        scene.Put(new Panel { Colour = Theme.Plum, LowerColour = Theme.Night, Children = { content } }.OnCanvas(CanvasOrder.Hud));

    static Row Halves(Column left, Column right) => new() { Anchor = Anchor.Centre, Spacing = 60, Children = { left, right } };

    /// <summary>
    /// The inner Stack has a row for each Tone and a button for each look, so a new Tone shows up
    /// by itself. The bands further down are paired with names by Zip, which stops at the shorter
    /// side: a sixth band would be left out until it has a name here.
    /// </summary>
    static Column Left() => Stack(
        Heading("Buttons"),
        Stack([.. Enum.GetValues<Tone>().Select(tone =>
            Line(Looks.Select(look => new PushButton($"{look}", tone) { Width = 204, FixedLook = look })))]),
        Line(
        [
            .. Looks.Select(look => new IconButton("gear", 72) { FixedLook = look }),
            new RoundButton("spell_fire", Key.Digit2, 84) { IsReady = true, Corner = { Text = "4" } },
            new RoundButton("pet_tiger", Key.Q, 84) { Shade = { Value = 0.35f }, Label = { Text = "4" } },
            new RoundButton("spell_heal", Key.Digit3, 84) { IsInteractable = false },
            new PushButton("", Tone.Gold) { Price = Numbers.Price(1150, 2000) },
        ]),
        Heading("Tabs and switches"),
        Line([new Tab("Normal"), new Tab("Hover") { FixedLook = Look.Hover }, new Tab("Selected", "helmet") { IsSelected = true }]),
        Line([new Toggle("Music", "music", isOn: true), new Toggle("Save battery", "battery")]),
        Heading("Gauges and labels"),
        Line(
        [
            new ProgressBar(Theme.Health) { Width = 400, Value = 0.72f, Text = "412" },
            new Pill("coin", 186) { Amount = 12450 },
            new Badge("3") { Anchor = default, Margin = 0 },
            new Badge("New") { Anchor = default, Margin = 0 },
        ]),
        Line([new ProgressBar(Theme.Mana, 32) { Width = 400, Value = 0.46f, Text = "5" },
            new ProgressBar(Theme.Experience, 24) { Width = 400, Value = 0.3f }]),
        Line(Theme.Bands.Zip(["Very Easy", "Easy", "Medium", "Hard", "Very Hard"], (colour, name) => new Tag(name, colour))),
        Line(new[] { "inset", "hud", "parchment", "toast" }.Select(panel => new Board(panel) { Width = 204, Height = 90 })));

    /// <summary>
    /// The cards show Selected in place of Pressed, so they have a list of their own instead of
    /// Looks.
    /// </summary>
    static Column Right() => Stack(
        Heading("Cards and cells"),
        Line(new[] { Look.Normal, Look.Hover, Look.Selected, Look.Disabled }.Select(look =>
            new Card { Width = 204, Height = 110, FixedLook = look, Children = { new Label($"{look}", Style.Body) { Anchor = Anchor.Centre } } })),
        Line(
        [
            new Cell(116, "ring"),
            new Cell(116, "ring", Rarity.Common) { Amount = { Text = "3" } },
            new Cell(116, "ring", Rarity.Rare) { Level = { Text = "12" }, IsSelected = true },
            new Cell(116, "ring", Rarity.Epic) { Badge = { Text = "New", IsActive = true } },
            new Cell(116, "ring", Rarity.Legendary) { Mark = { Image = "lock", IsActive = true } },
            new Portrait("Illustrations/hero_0", 88),
            new Portrait("Pets/Sprites/pet_tiger", 88),
        ]),
        Heading("Rows"),
        new TaskRow("goal_find", "Collect 4 silver spoons") { Progress = { Text = "4 / 4" }, IsDone = true },
        Line([Rewards(), new Spacer(), new Toast("fish_flame_koi", "Catch 5 fish", "3 / 5")]),
        new Divider(),
        Line([new Label("Title", Style.Title), Heading("Heading"), new Label("Strong 0123", Style.Strong), new Label("Number 0123", Style.Number)]),
        new Label("Latebell has a bell tower, a bell-ringer and no bell. So what rings under the cellars every night at twelve?", Style.Speech),
        new Label("Bites for <color=#ffd166>7–13</color><sprite name=Attack> and leaps in with <color=red>62</color><sprite name=Health>.",
            Style.Body),
        new Label("Small text tells what is good to know, but not needed at a glance.", Style.Small),
        new Banner("The Good Spoons", Theme.Story) { Anchor = Anchor.Centre });

    /// <summary>
    /// Inner braces without a new fill parts that the window has already made, and do not replace
    /// them. A part that was still null would throw here.
    /// </summary>
    static StoryWindow Story() => new()
    {
        Illustration = { Scene = "Illustrations/place_inn", Person = "Illustrations/person_nettie" },
        Banner = { Text = "Guests in the Cellar" },
        Words = { Text = "My cellar is full of guests. They don't pay, they don't leave, and last night one of them asked for the wine list." },
        Choices = { Children = { new PushButton("I'll go down", Tone.Gold) { Height = 80 }, new PushButton("Later") } },
    };

    static TwoPane Shop()
    {
        var goods = new Grid { Columns = 3, Spacing = 12 };
        foreach ((int index, string icon) in new[] { "sword", "armour", "bow", "ring", "staff", "boots", "cape" }.Index())
        {
            // Goes round the first four values of Rarity: the seven goods get 0, 1, 2, 3, 0, 1, 2.
            // The cast goes by number, so reordering the enum changes what is shown.
            var cell = new Cell(172, icon, (Rarity)(index % 4)) { IsPassive = true, Anchor = Anchor.Top, Level = { Text = "12" } };
            // The prices run from 351 to 2457 against a fixed 1500, so the first four lie below it
            // and the last three above.
            var price = new Label(Numbers.Price(351 * (index + 1), 1500), Style.Strong.At(27)) { Anchor = Anchor.Bottom };
            goods.Children.Add(new Card { Width = 296, Height = 284, IsSelected = index == 0, Children = { cell, price } });
        }
        // The price on the Buy button is that of the first card, the selected one. It is written
        // out again here, so it must change along with the 351 above.
        return new("Pell's Smithy")
        {
            List = { Items = { Children = { goods } } },
            ListFooter =
            {
                Children =
                {
                    new IconLabel("timer", "00:24:36"), new Spacer(), new PushButton("Refresh"), new Pill("token_reset_shop") { Amount = 3 },
                },
            },
            Details = { Children = { new Board("tooltip") { Grow = 1 }, new Board("tooltip") { Grow = 1 } } },
            Actions = { Children = { new PushButton("Buy", Tone.Gold) { Height = 80, Price = Numbers.Price(351, 1500) } } },
        };
    }

    /// <summary>
    /// The with expression makes a copy, so WindowSize.Small keeps its own height.
    /// </summary>
    static Window Settings() => new(WindowSize.Small with { Height = null }, "Settings")
    {
        Body = { Children = { Line([new Toggle("Music", "music", isOn: true), new Toggle("Show joystick", "joystick")]), new Divider() } },
        Footer = { Children = { new PushButton("Escape", icon: "token_escape"), new Spacer(), new PushButton("Abandon", Tone.Red) } },
    };

    /// <summary>
    /// Show has to be called on a line that already exists, so this cannot be a single initializer
    /// like its neighbours.
    /// </summary>
    static RewardLine Rewards()
    {
        var rewards = new RewardLine();
        rewards.Show(coins: 138, experience: 83, trophies: 3);
        return rewards;
    }

    static Label Heading(string text) => new(text, Style.Heading);

    static Row Line(IEnumerable<Element> parts) => Filled(new Row { Spacing = Theme.Gap }, parts);

    /// <summary>
    /// Four parts 204 wide take 816 of the 900, which leaves 84 for the three gaps between them, so
    /// 28 each at most.
    /// </summary>
    static Column Stack(params Element[] parts) => Filled(new Column { Width = 900, Spacing = Theme.Gap }, parts);

    static T Filled<T>(T holder, IEnumerable<Element> parts) where T : Element
    {
        // Goes through the parts once. That matters for the Select queries above, which make new
        // elements at each pass.
        foreach (Element part in parts)
            holder.Children.Add(part);
        return holder;
    }
}
