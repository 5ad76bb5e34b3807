using Vantor.Interface.Popups;

namespace Vantor.Bot;

/// <summary>The mouse and the keys. Nothing else of the bot touches the game or lets its time pass, and no wait here is endless.</summary>
public sealed class Hands(Player player)
{
    /// <summary>In seconds: how often he looks at the screen.</summary>
    public const float Glance = 0.2f;

    const float Patience = 30;

    readonly HeadlessGame _game = player.Game;
    Key[] _held = [];

    public void Wait(float seconds = Glance) => Spend(() => _game.Run(seconds));

    /// <summary>Meanwhile he presses on through whatever only asks for that: typed words, reels, a new level.</summary>
    public void WaitUntil(Func<bool> isThere, string what, float patience = Patience)
    {
        Hold();
        for (TimeSpan latest = player.Diary.Played + TimeSpan.FromSeconds(patience); !isThere(); Wait())
        {
            if (player.Diary.Played > latest)
                throw player.Stuck($"He waits in vain for {what}.");
            PressOn();
        }
    }

    public T WaitFor<T>() where T : class
    {
        WaitUntil(player.Sees<T>, $"the {typeof(T).Name}");
        return player.Find<T>()!;
    }

    public void WaitUntilGone(Component screen) => WaitUntil(() => screen.IsDestroyed || !screen.IsActive, $"the {screen.GetType().Name} to close");

    /// <summary>Returns whether the game asked for no more than a press.</summary>
    public bool PressOn()
    {
        bool isAsked = _game.Pointer.IsPressAwaited || player.Sees<LevelCelebration>();
        if (isAsked && !_game.Keyboard.WouldBeStray(Key.Space) && !player.Haste.PerhapsHurry())
            Strike(Key.Space);
        return isAsked;
    }

    /// <summary>Keeps these keys down and lets all others go.</summary>
    public void Hold(params Key[] keys)
    {
        Array.ForEach([.. _held.Except(keys)], _game.Keyboard.Release);
        Array.ForEach(_held = keys, key => _game.Keyboard.Press(key));
    }

    public void Strike(Key key)
    {
        Hold();
        Spend(() => _game.Strike(key, isHasty: true));
    }

    public bool CanPress(Key key) => _game.Keyboard.ControlOf(key) != null && !_game.Keyboard.WouldBeStray(key);

    /// <summary>Strikes a key if a control listens to it just now.</summary>
    public bool TryPress(Key key)
    {
        bool isHeard = CanPress(key);
        if (isHeard)
            Strike(key);
        return isHeard;
    }

    public void Press(Key key)
    {
        WaitUntil(() => CanPress(key), $"something that answers to {key}");
        Strike(key);
    }

    /// <summary>For screens that want any key, but only when they are ready.</summary>
    public void StrikeUntil(Key key, Func<bool> isDone, string what) => WaitUntil(
        () =>
        {
            if (!isDone() && !_game.Keyboard.WouldBeStray(key))
                Strike(key);
            return isDone();
        },
        what);

    public void ClickAt(Vector2 pixel)
    {
        Hold();
        Spend(() => _game.ClickAt(pixel, isHasty: true));
    }

    /// <summary>Returns what heard the press.</summary>
    public Element? ClickInPlace()
    {
        _game.Pointer.Press();
        Element? pressed = _game.Pointer.Held;
        Wait(_game.Step);
        _game.Pointer.Release();
        Wait(_game.Step);
        return pressed;
    }

    /// <summary>With a turn of the wheel at its end.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        _game.Pointer.MoveTo(from);
        _game.Pointer.Press();
        foreach (float share in (float[])[0.5f, 1])
        {
            Wait();
            _game.Pointer.MoveTo(Vector2.Lerp(from, to, share));
        }

        _game.Pointer.Release();
        _game.Pointer.Wheel(MathF.Sign(to.Y - from.Y));
    }

    /// <summary>Turns to another window for a moment.</summary>
    public void LookAway()
    {
        _game.HasFocus = false;
        Wait();
        _game.HasFocus = true;
    }

    /// <summary>Clicks the control of that name on a screen, as soon as it is there.</summary>
    public void Click(Component screen, string name)
    {
        WaitUntil(() => screen.Control(name) != null, $"'{name}' in the {screen.GetType().Name}");
        Click(screen.Control(name)!);
    }

    /// <summary>Scrolls to a control, waits until it is at rest and can be reached, and clicks it.</summary>
    public void Click(Element control)
    {
        Vector2? before = null;
        WaitUntil(IsUnderPointer, $"'{control}' to become clickable");
        ClickAt(control.MiddleInWindow);
        player.Haste.PerhapsDouble(control);

        bool IsUnderPointer()
        {
            if (!control.CanInteract || _game.Pointer.IsPressAwaited)
                return false;

            ScrollTo(control);
            bool isAtRest = before is { } former && Vector2.Distance(former, control.MiddleInWindow) < 4;
            _game.Pointer.MoveTo((before = control.MiddleInWindow).Value);
            return isAtRest && _game.Pointer.Over == control && !_game.Pointer.WouldBeStray;
        }
    }

    void ScrollTo(Element control)
    {
        Scroll? list = null;
        for (SceneObject? holder = control.Parent; holder != null && list is null; holder = holder.Parent)
            list = holder as Scroll;
        if (list is null || list.Range == 0)
            return;

        float below = (control.MiddleInWindow.Y - list.MiddleInWindow.Y) / Canvas.PixelsPerUnitOf(_game.WindowSize);
        if (MathF.Abs(below) < (list.Size.Y / 2) - 10)
            return;

        _game.Pointer.MoveTo(list.MiddleInWindow);
        _game.Pointer.Wheel(-2 * MathF.Sign(below));
    }

    void Spend(Action frames)
    {
        DateTimeOffset start = _game.Now;
        frames();
        player.Diary.Played += _game.Now - start;
    }
}
