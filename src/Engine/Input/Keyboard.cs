using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The keys, reported by the host between frames. A key that goes down serves the first of these that wants it:
/// a wait for any input, a wait for a press, the frontmost control that has the key and that the pointer could reach.
/// </summary>
public sealed class Keyboard(Game game)
{
    /// <summary>Stands for the backspace key among the <see cref="Typed"/> letters.</summary>
    public const char Erase = '\b';

    readonly HashSet<Key> _down = [], _fresh = [];
    readonly List<char> _typed = [];
    (Key Key, Element Control)? _pressing;
    Action<bool>? _awaitingInput;

    /// <summary>The control that the last key has pressed, until that key comes up.</summary>
    public Element? Held => _pressing?.Control;

    public bool IsAnyHeld => _down.Count > 0;

    public bool WasAnyPressed => _fresh.Count > 0;

    /// <summary>The letters since the last frame, as the player's keyboard layout makes them.</summary>
    public ReadOnlySpan<char> Typed => CollectionsMarshal.AsSpan(_typed);

    internal bool IsInputAwaited => _awaitingInput != null;

    bool WouldEndWait => IsInputAwaited && !IsAnyHeld && !game.Pointer.IsDown;

    public bool IsHeld(Key key) => _down.Contains(key);

    /// <summary>Whether it went down since the last frame, and ended no wait by that.</summary>
    public bool WasPressed(Key key) => _fresh.Contains(key);

    /// <summary>Waits for a key or mouse button that goes down while no other is held. Such a key presses no control.</summary>
    public Task NextInput(CancellationToken token) => Frame.Event<bool>(ear => _awaitingInput += ear, ear => _awaitingInput -= ear, token);

    /// <inheritdoc cref="PressRun.Add" path="/param[@name='isSure']"/>
    public void Press(Key key, bool isSure = false)
    {
        if (IsHeld(key))
            return;
        Intent.Aim aim = AimOf(key);
        bool counts = game.Intent.StrikesOf(key).Add(aim, default, isSure), isUsedUp = counts && TellInput();
        _down.Add(key);
        isUsedUp |= counts && GoesOn(key) && game.Pointer.TellPressAnywhere();
        if (isUsedUp)
            return;

        _fresh.Add(key);
        if (counts && aim.Control is { } control)
        {
            _pressing = (key, control);
            game.Pointer.ClickFromAfar(control);
        }
    }

    public void Release(Key key)
    {
        if (_down.Remove(key) && _pressing?.Key == key)
            _pressing = null;
    }

    public void Type(char letter) => _typed.Add(letter);

    /// <summary>The control that a key would press now.</summary>
    public Element? ControlOf(Key key)
    {
        for (int i = game.Canvases.Count - 1; i >= 0; i--)
        {
            if (Search(game.Canvases[i].Root, key) is { } control)
                return control;
        }
        return null;
    }

    /// <summary>Whether a key would now go unheard, because it can't be meant for what it meets.</summary>
    public bool WouldBeStray(Key key) => game.Intent.StrikesOf(key).IsStray(AimOf(key));

    /// <summary>To be called just before something goes down. Returns whether that ends a wait.</summary>
    internal bool TellInput()
    {
        if (!WouldEndWait)
            return false;
        _awaitingInput?.Invoke(true);
        return true;
    }

    internal void ReleaseAll()
    {
        _pressing = null;
        _down.Clear();
    }

    internal void EndFrame()
    {
        _fresh.Clear();
        _typed.Clear();
    }

    static bool GoesOn(Key key) => key is Key.Space or Key.Enter or Key.Escape;

    Intent.Aim AimOf(Key key)
    {
        bool isWait = WouldEndWait || (GoesOn(key) && game.Pointer.IsPressAwaited);
        return new(isWait, isWait ? null : ControlOf(key), null);
    }

    Element? Search(Element element, Key key)
    {
        Element? frontmost = element.Keys.Contains(key) && game.Pointer.CanReach(element) ? element : null;
        foreach (Element child in element.Shown)
            frontmost = Search(child, key) ?? frontmost;
        return frontmost;
    }
}
