namespace Vantor.Interface.Popups;

// PENDING(second wave)
/// <summary>Bare buttons in place of the screens that are still to be built. It goes with the last of them.</summary>
static class StandIn
{
    public static Button Button(string name, Key? key, Anchor? anchor = null) => new()
    {
        Name = name,
        Key = key,
        Anchor = anchor ?? Anchor.Centre,
        Margin = 8,
        Padding = 16,
        Colour = new(40, 30, 80),
        Clicked = _ => { },
        Children = { new Label { Text = $"{name} [{key}]" } },
    };

    /// <summary>Covers the window and returns the index of the button that was clicked.</summary>
    public static async Task<int> Choose(Component owner, CancellationToken token, params (string Name, Key Key)[] choices)
    {
        var column = new Column { Anchor = Anchor.Centre, Children = { new Label { Text = owner.Object.Name } } };
        var cover = new Picture { Colour = new(0, 0, 0, 150), Children = { column } };
        Button[] buttons = [.. choices.Select(choice => Button(choice.Name, choice.Key))];
        Array.ForEach(buttons, column.Children.Add);
        cover.Add<Canvas>(canvas => canvas.Order = 100);
        owner.Object.Children.Add(cover);
        try
        {
            return await Frame.WhenAny(token, [.. buttons.Select(button => (Func<CancellationToken, Task>)button.NextClick)]);
        }
        finally
        {
            cover.DestroyNow();
        }
    }

    public static Task Close(Component owner, CancellationToken token) => Choose(owner, token, ("Close", Key.Escape), ("Continue", Key.Enter));

    public static async Task<bool> Ask(Component owner, CancellationToken token) => await Choose(owner, token, ("Yes", Key.Enter), ("No", Key.Escape)) == 0;
}
