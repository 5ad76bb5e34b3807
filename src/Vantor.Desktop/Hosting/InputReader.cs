using Raylib_cs;

namespace Vantor.Desktop.Hosting;

/// <summary>Tells the game what mouse, keys and desktop have done since the last look.</summary>
sealed class InputReader(Game game, Window window)
{
    static readonly (KeyboardKey Physical, Key Key)[] Keys =
    [
        .. Enum.GetValues<Key>().SelectMany(key => PhysicalKeysOf(key).Select(physical => (physical, key))),
    ];

    static readonly (MouseButton Button, Key Key)[] Buttons = [(MouseButton.Right, Key.RightButton), (MouseButton.Middle, Key.MiddleButton)];

    bool _isButtonHeard;

    public bool IsClosing { get; private set; }

    static IEnumerable<Key> NamedKeys => Enum.GetValues<Key>().Where(key => key != Key.Other);

    public void Read()
    {
        Raylib.PollInputEvents();
        IsClosing |= Raylib.WindowShouldClose();
        try
        {
            game.HasFocus = window.HasFocus;
            ReadMouse();
            ReadKeys();
        }
        catch (Exception error)   // a listener's mistake is no reason to end the game
        {
            Log.Error(error);
        }
    }

    /// <summary>Most keys have the same name on both sides.</summary>
    public static KeyboardKey[] PhysicalKeysOf(Key key) => key switch
    {
        >= Key.Digit0 and <= Key.Digit9 => [KeyboardKey.Zero + (key - Key.Digit0), KeyboardKey.Kp0 + (key - Key.Digit0)],
        Key.Enter => [KeyboardKey.Enter, KeyboardKey.KpEnter],
        Key.Shift => [KeyboardKey.LeftShift, KeyboardKey.RightShift],
        Key.Control => [KeyboardKey.LeftControl, KeyboardKey.RightControl],
        Key.Other => [.. Enum.GetValues<KeyboardKey>().Except([KeyboardKey.Null, .. NamedKeys.SelectMany(PhysicalKeysOf)])],
        _ => Enum.TryParse(key.ToString(), out KeyboardKey same) ? [same] : [],
    };

    void ReadMouse()
    {
        ReadLeftButton();
        if (Raylib.GetMouseWheelMoveV().Y is not 0 and var notches)
            game.Pointer.Wheel(notches);
        foreach (var (button, key) in Buttons)
        {
            if (Raylib.IsMouseButtonPressed(button))
                game.Keyboard.Press(key);
            if (Raylib.IsMouseButtonReleased(button))
                game.Keyboard.Release(key);
        }
    }

    /// <summary>Raylib's own state of the button misses a quick tap, and serves only where nothing is heard.</summary>
    void ReadLeftButton()
    {
        while (LeftButton.TryTake(out var change))
        {
            _isButtonHeard = true;
            MovePointerTo(change.Place);
            if (change.IsDown)
                game.Pointer.Press();
            else
                game.Pointer.Release();
        }
        MovePointerTo(Raylib.GetMousePosition());
        if (!_isButtonHeard && Raylib.IsMouseButtonPressed(MouseButton.Left))
            game.Pointer.Press();
        if (Raylib.IsMouseButtonReleased(MouseButton.Left))
            game.Pointer.Release();
    }

    /// <summary>Some desktops count the pointer in points, of which each has several pixels.</summary>
    void MovePointerTo(Vector2 points)
    {
        Vector2 pixels = points * window.Size.Width / Math.Max(1, Raylib.GetScreenWidth());
        if (pixels != game.Pointer.Position)
            game.Pointer.MoveTo(pixels);
    }

    /// <summary>Presses come from Raylib's queue, which also has the keys that are up again by now.</summary>
    void ReadKeys()
    {
        foreach (var (physical, key) in Keys)
        {
            if (Raylib.IsKeyReleased(physical))
                game.Keyboard.Release(key);
        }
        while (Raylib.GetCharPressed() is > 0 and var letter)
        {
            if (letter <= char.MaxValue)
                game.Keyboard.Type((char)letter);
        }
        while ((KeyboardKey)Raylib.GetKeyPressed() is not KeyboardKey.Null and var pressed)
        {
            if (pressed == KeyboardKey.F11)
                window.ToggleFullScreen();
            else if (pressed == KeyboardKey.Backspace)
                game.Keyboard.Type(Keyboard.Erase);
            else
                Strike(pressed);
        }
    }

    void Strike(KeyboardKey pressed)
    {
        foreach (var (physical, key) in Keys)
        {
            if (physical != pressed)
                continue;
            game.Keyboard.Press(key);
            if (!Raylib.IsKeyDown(physical))
                game.Keyboard.Release(key);
        }
    }
}
