namespace Tessary.Platform.Account.Providers;

partial class DummyProviderLoginPopup
{
    const int BackdropOrder = 1;

    static readonly Colour BoxColour = Colour.FromRgb(0x23262d), ButtonColour = Colour.FromRgb(0x4a505c);
    static readonly Colour FieldColour = Colour.FromRgb(0x111317), FocusedFieldColour = Colour.FromRgb(0x2b4a72);

    static readonly TextStyle Field = new(32, Colour.White), Left = Field, Centered = Field.At(36), ButtonText = Centered;
    static readonly TextStyle CenteredBold = Centered with { Font = "fonts/Lato-Black.ttf" }, CenteredSmall = Centered.At(28);

    public static readonly Template<DummyProviderLoginPopup, Panel> Template = new(nameof(DummyProviderLoginPopup), (popup, backdrop) =>
    {
        backdrop.TakesPointer = true;
        backdrop.Add<Canvas>(canvas => canvas.Order = BackdropOrder);

        // A tool lies over every screen of the game, whatever orders those have.
        var front = new Panel { Name = "Front", Colour = Colour.Black.WithAlpha(0.3f), TakesPointer = true };
        front.Add<Canvas>(canvas => (canvas.Order, canvas.IsModal) = (int.MaxValue, true));
        backdrop.Children.Add(front);

        popup._title = new("", CenteredBold) { TextAlign = Align.Centre };
        popup._id = new("", Field) { Anchor = Anchor.AlongMiddle, Wraps = false, Shrinks = true };
        popup._token = new("", Field) { Anchor = Anchor.AlongMiddle, Wraps = false, Shrinks = true };
        var form = new Column
        {
            Anchor = Anchor.Fill,
            Padding = 10,
            Spacing = 4,
            Children =
            {
                popup._title,
                new Panel { Grow = 1 },
                popup.FieldRow("ID:", popup._id),
                popup.FieldRow("Token:", popup._token),
                new Label("You can create any dummy ID that you can remember afterwards. The token isn't currently used.", CenteredSmall)
                {
                    TextAlign = Align.Centre,
                },
                new Panel { Grow = 1 },
                new Row
                {
                    Height = 100,
                    Spacing = 10,
                    Children =
                    {
                        ButtonOf("Cancel", Key.Escape, () => popup._cancelAction?.Invoke()),
                        ButtonOf("Log in", Key.Enter, () => popup._confirmAction?.Invoke(popup._id.Text, popup._token.Text)),
                    },
                },
            },
        };
        var box = new Panel { Name = "Box", Colour = BoxColour, Width = 600, Height = 400, Anchor = Anchor.Centre, Children = { form } };
        front.Children.Add(popup._sheet = new Panel { Width = GUISizer.WIDTH, Height = GUISizer.HEIGHT, Anchor = Anchor.Centre, Children = { box } });
        popup.Focus(popup._id);
    });

    static Panel ButtonOf(string text, Key key, Action action) => new()
    {
        Name = text,
        Colour = ButtonColour,
        Grow = 1,
        Anchor = Anchor.Fill,
        Key = key,
        Clicked = _ => action(),
        Children = { new Label(text, ButtonText) { Anchor = Anchor.Centre } },
    };

    Row FieldRow(string label, Label text) => new()
    {
        Height = 50,
        Children =
        {
            new Label(label, Left) { Width = 120 },
            new Panel
            {
                Name = label, Grow = 1, Anchor = Anchor.Fill, Padding = new(8, 0), Clips = true, Clicked = _ => Focus(text), Children = { text },
            },
        },
    };
}
