namespace Engine;

/// <summary>Keys and mouse by what they stand for, for whoever steers a figure directly and not through controls on a canvas.</summary>
public static class NamedInput
{
    const float MouseUnitsPerPixel = 0.1f;

    extension(Game game)
    {
        /// <summary>"Vertical" is 1 for forward and -1 for back. "Mouse X" is the mouse's way to the right since the last frame.</summary>
        public float Axis(string name) => name switch
        {
            "Vertical" => Either(game.Keyboard, Key.W, Key.Up) - Either(game.Keyboard, Key.S, Key.Down),
            "Mouse X" => game.Pointer.Travel.X * MouseUnitsPerPixel,
            _ => throw new ArgumentException($"There is no axis '{name}'.", nameof(name)),
        };

        /// <summary>Whether it went down since the last frame. "Fire1" is the left mouse button, "Fire2" the right.</summary>
        public bool WasButtonPressed(string name) => name switch
        {
            "Fire1" => game.Pointer.WasPressed,
            "Fire2" => game.Keyboard.WasPressed(Key.RightButton),
            _ => throw new ArgumentException($"There is no button '{name}'.", nameof(name)),
        };
    }

    static int Either(Keyboard keyboard, Key letter, Key arrow) => keyboard.IsHeld(letter) || keyboard.IsHeld(arrow) ? 1 : 0;
}
