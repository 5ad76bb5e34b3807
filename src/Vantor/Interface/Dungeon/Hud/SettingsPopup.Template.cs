/*
 * Builds the settings popup of the dungeon HUD: a window holding the switches, the two ways out of
 * a run and a line of small print. The template fills that window through Switches, WaysOut and
 * SmallPrint, which arrange and wire the controls kept in fields. Prices, advice, the account line
 * and the state of the toggles are left open here, since OpenAsync sets them anew at each opening.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Switches;

namespace Vantor.Interface.Dungeon.Hud;

partial class SettingsPopup
{
    public static readonly Template<SettingsPopup, Backdrop> Template = new("Settings popup", (popup, backdrop) =>
    {
        popup._window.Body.Children.Add(popup.Switches());
        popup._window.Body.Children.Add(popup.WaysOut());
        popup._window.Body.Children.Add(popup.SmallPrint());
        // Lifts the canvas from Dialogs (30), which Backdrop gives it, to 65: in front of toasts
        // and flyers, still behind tooltips at 70.
        backdrop.Layering.Order = CanvasOrder.Pause;
        backdrop.Children.Add(popup._window);
    });

    readonly Window _window = new(WindowSize.Small with { Height = null }, "Settings");

    /// <summary>
    /// Switches wires the toggles from this table and ShowSettings refreshes them from it, so a new
    /// row gives a working switch. Only a setting that a running system must hear about needs more,
    /// as Flip does for the audio.
    /// </summary>
    readonly (Settings.Setting Setting, Toggle Toggle)[] _toggles =
    [
        (Settings.Setting.MusicEnabled, new("Music", "music")),
        (Settings.Setting.SoundsEnabled, new("Sounds", "sound")),
        (Settings.Setting.BatterySaverEnabled, new("Save battery", "battery", note: Prose.BatterySaverUse.Text)),
        (Settings.Setting.VisualJoystickEnabled, new("Show joystick", "joystick", note: Prose.JoystickUse.Text)),
    ];

    readonly Column _waysOut = new() { Spacing = Theme.Gap, Margin = new(0, Theme.Near, 0, 0) };
    readonly PushButton _escape = new("Escape") { Width = 262, Height = 76, Repeats = Repeats.Barred };
    readonly PushButton _abandon = new("Abandon", Tone.Red) { Width = 212, Height = 76, Repeats = Repeats.Barred };
    readonly TokenPill _escapeTokens = new(TokenKind.DungeonEscape, 104);
    readonly Label _advice = new() { Style = Style.Body, Anchor = Anchor.Centre, TextAlign = Align.Centre };
    readonly Button _userId = new() { Name = "User ID", Colour = Colour.Clear, MaxWidth = 500 };
    readonly Label _userIdLabel = new() { Style = Style.Small, Wraps = false, Shrinks = true };

    Grid Switches()
    {
        var grid = new Grid { Columns = 2, Spacing = Theme.Gap, Margin = new(0, Theme.Near, 0, 0) };
        // Each handler keeps the setting of its own row, because the loop variables are new in
        // each round.
        foreach ((Settings.Setting setting, Toggle toggle) in _toggles)
            grid.Put(toggle).Clicked = _ => Flip(setting);
        return grid;
    }

    /// <summary>
    /// Fills the column kept in a field, so that ShowWaysOut can switch off divider, buttons and
    /// advice together in the town.
    /// </summary>
    Column WaysOut()
    {
        _waysOut.Children.Add(new Divider());
        _waysOut.Children.Add(new Row { Spacing = Theme.Gap, Children = { _escape, _escapeTokens, new Spacer(), _abandon } });
        _waysOut.Children.Add(_advice);
        return _waysOut;
    }

    Row SmallPrint()
    {
        _userId.Children.Add(_userIdLabel);
        _userId.Clicked = _ => CopyUserId();
        return new() { Children = { _userId, new Spacer(), new Label($"Version: {BuildSettings.GameVersion}", Style.Small) } };
    }
}
