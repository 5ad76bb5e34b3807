namespace Tessary.Platform.Account.Providers;

/// <summary>Asks a tester for an id and a token. A click or the tab key chooses the field that is typed into.</summary>
sealed partial class DummyProviderLoginPopup : Component
{
    readonly GUISizer _sizer = new();
    Element _sheet = null!;   // this and the next from the template
    Label _title = null!, _id = null!, _token = null!, _focused = null!;
    Action<string, string>? _confirmAction;
    Action? _cancelAction;

    public void Setup(string providerName, Action<string, string> confirmAction, Action cancelAction) =>
        (_title.Text, _confirmAction, _cancelAction) = ($"Login into {providerName}", confirmAction, cancelAction);

    protected override void OnStart() => FitToWindow();

    protected override void OnUpdate()
    {
        FitToWindow();
        foreach (char letter in Game.Keyboard.Typed)
            _focused.Text = letter != Keyboard.Erase ? _focused.Text + letter : _focused.Text[..Math.Max(0, _focused.Text.Length - 1)];
        if (Game.Keyboard.WasPressed(Key.Tab))
            Focus(_focused == _id ? _token : _id);
    }

    void Focus(Label field)
    {
        _focused = field;
        foreach (Label each in (ReadOnlySpan<Label>)[_id, _token])
            ((Panel)each.Parent!).Colour = each == field ? FocusedFieldColour : FieldColour;
    }

    void FitToWindow()
    {
        _sizer.BeginGUI(Game.WindowSize);
        _sheet.Scale = new(_sizer.Transform.M11 / Canvas.PixelsPerUnitOf(Game.WindowSize));
        _sizer.EndGUI();
    }
}
