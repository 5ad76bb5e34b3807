using Raylib_cs;

namespace Vantor.Desktop.Hosting;

/// <summary>Tells the game what mouse, keys and desktop have done since the last look.</summary>
sealed class InputReader(Game game, Window window)
{
    static readonly (KeyboardKey Physical, Key Key)[] Keys =
    [
        .. Enum.GetValues<Key>().SelectMany(key => PhysicalKeysOf(key).Select(physical => (physical, key))),
    ];

    static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    /// <summary>
    /// Keys that came up while the desktop had the keyboard, as to switch windows. It keeps such a release to itself,
    /// so Raylib still counts them as down and calls their next press a repetition.
    /// </summary>
    readonly HashSet<KeyboardKey> _secretlyUp = [];

    bool _areButtonsHeard, _isCursorLocked;

    public bool IsClosing { get; private set; }

    static IEnumerable<Key> NamedKeys => Enum.GetValues<Key>().Where(key => key != Key.Other);

    public void Read()
    {
        FollowLock();
        bool areKeysUp = game.Keyboard.IsAnyHeld && XServer.AreKeysUp;   // asked first, so that the poll brings every release until here
        Raylib.PollInputEvents();
        IsClosing |= Raylib.WindowShouldClose();
        try
        {
            game.HasFocus = window.HasFocus;
            ReadMouse();
            ReadKeys(areKeysUp);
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
        Key.Control => [KeyboardKey.LeftControl, KeyboardKey.RightControl],
        Key.Other => [.. Enum.GetValues<KeyboardKey>().Except([KeyboardKey.Null, .. NamedKeys.SelectMany(PhysicalKeysOf)])],
        _ => Enum.TryParse(key.ToString(), out KeyboardKey same) ? [same] : [],
    };

    void FollowLock()
    {
        if (game.Pointer.IsLocked != _isCursorLocked)
            Window.LockCursor(_isCursorLocked = game.Pointer.IsLocked);
    }

    /// <summary>Raylib's own state of the buttons misses a quick tap, so presses are taken from it only where none is heard.</summary>
    void ReadMouse()
    {
        while (MouseButtons.TryTake(out MouseButtons.Change change))
        {
            _areButtonsHeard = true;
            MovePointerTo(change.Place);
            Report(change.IsLeft ? MouseButton.Left : MouseButton.Right, change.IsDown);
        }
        MovePointerTo(Raylib.GetMousePosition());
        if (_isCursorLocked)
            game.Pointer.MoveBy(ToPixels(Raylib.GetMouseDelta()));
        foreach (MouseButton button in Buttons)
        {
            if (Raylib.IsMouseButtonPressed(button) && (!_areButtonsHeard || button == MouseButton.Middle))
                Report(button, isDown: true);
            if (Raylib.IsMouseButtonReleased(button))
                Report(button, isDown: false);
        }
        if (Raylib.GetMouseWheelMoveV().Y is not 0 and var notches)
            game.Pointer.Wheel(notches);
    }

    void Report(MouseButton button, bool isDown)
    {
        Key key = button == MouseButton.Right ? Key.RightButton : Key.MiddleButton;
        if (button == MouseButton.Left && isDown)
            game.Pointer.Press();
        else if (button == MouseButton.Left)
            game.Pointer.Release();
        else if (isDown)
            game.Keyboard.Press(key);
        else
            game.Keyboard.Release(key);
    }

    void MovePointerTo(Vector2 points)
    {
        if (!_isCursorLocked && ToPixels(points) is var pixels && pixels != game.Pointer.Position)
            game.Pointer.MoveTo(pixels);
    }

    /// <summary>Some desktops count the pointer in points, of which each has several pixels.</summary>
    Vector2 ToPixels(Vector2 points) => points * window.Size.Width / Math.Max(1, Raylib.GetScreenWidth());

    /// <summary>Presses come from Raylib's queue, which also has the keys that are up again by now.</summary>
    void ReadKeys(bool areUp)
    {
        foreach (var (physical, key) in Keys)
        {
            if (IsSecretlyUp(physical) || Raylib.IsKeyReleased(physical))
                game.Keyboard.Release(key);
        }
        while (Raylib.GetCharPressed() is > 0 and var letter)
        {
            if (letter <= char.MaxValue)
                game.Keyboard.Type((char)letter);
        }
        while ((KeyboardKey)Raylib.GetKeyPressed() is not KeyboardKey.Null and var pressed)
            Strike(pressed);
        foreach (KeyboardKey key in _secretlyUp)
        {
            if (Raylib.IsKeyPressedRepeat(key))
                Strike(key);
        }
        _secretlyUp.RemoveWhere(key => Raylib.IsKeyPressedRepeat(key) || Raylib.IsKeyUp(key));
        foreach (var (physical, _) in Keys)   // only now, or a repetition from before it came up would count as its next press
        {
            if (IsSecretlyUp(physical))
                _secretlyUp.Add(physical);
        }

        bool IsSecretlyUp(KeyboardKey key) => areUp && Raylib.IsKeyDown(key) && !Raylib.IsKeyPressed(key);
    }

    void Strike(KeyboardKey pressed)
    {
        if (pressed == KeyboardKey.Backspace)
            game.Keyboard.Type(Keyboard.Erase);
        if (pressed == KeyboardKey.F11)
        {
            window.ToggleFullScreen();
            return;
        }
        foreach (var (physical, key) in Keys)
        {
            if (physical != pressed)
                continue;
            game.Keyboard.Press(key);
            // Raylib counts the last two as down while their lamp is lit.
            if (Raylib.IsKeyUp(physical) || physical is KeyboardKey.CapsLock or KeyboardKey.NumLock)
                game.Keyboard.Release(key);
        }
    }
}
