using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Switches;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Walks the hero while it is enabled: a click walks there, a drag is a joystick, and so are W A S D and the arrows.</summary>
sealed class HeroSteering : Component
{
    PlayerController _avatar = null!;
    Camera _camera = null!;
    DungeonUI _ui = null!;
    Func<Vector2, Action?> _orderAt = null!;
    Action? _order, _onArrival;
    Gesture _gesture;
    Vector2 _stickCentre;
    double _gestureStart;

    enum Gesture
    {
        None,
        Press,
        Drag,
        Keys,
    }

    /// <summary>Whether a click has sent him to somebody, so that nobody on the way is meant.</summary>
    public bool IsSentSomewhere => _onArrival != null;

    /// <param name="orderAt">Says what a click at a pixel of the level means. Asked when the button goes down, before the camera moves on.</param>
    public void Bind(PlayerController avatar, Camera camera, DungeonUI ui, Func<Vector2, Action?> orderAt)
    {
        (_avatar, _camera, _ui, _orderAt) = (avatar, camera, ui, orderAt);
        ui.Background.Pressed += _ => OnPress();
        ui.Background.Dragged += _ => OnDrag();
        ui.Background.Clicked += _ => OnClick();
    }

    /// <param name="onArrival">Forgotten if anything else steers the hero before he is there.</param>
    public void WalkTo(Vector3 destination, Action? onArrival = null)
    {
        _avatar.SetDestination(destination);
        _onArrival = onArrival;
    }

    protected override void OnUpdate()
    {
        Vector2 keys = HeldDirection();
        if (keys != Vector2.Zero)
        {
            if (_gesture != Gesture.Keys)
                Begin(Gesture.Keys);
            Steer(keys);
        }
        else if (_gesture == Gesture.Keys)
        {
            Halt();
        }
        else if (_gesture == Gesture.Drag)
        {
            FollowPointer();
        }
        else if (_onArrival is { } arrive && _avatar.IsDestinationReached)
        {
            _onArrival = null;
            arrive();
        }
    }

    protected override void OnDisable()
    {
        if (_avatar != null && _ui != null)
            Halt();
    }

    void OnPress()
    {
        if (!IsActive || _gesture == Gesture.Keys)
            return;
        Begin(Gesture.Press);
        _order = _orderAt(Game.Pointer.Position);
    }

    void OnDrag()
    {
        if (_gesture != Gesture.Press)
            return;
        Begin(Gesture.Drag);
        _stickCentre = Game.Pointer.Position;
    }

    void OnClick()
    {
        if (_gesture != Gesture.Press)
            return;
        Begin(Gesture.None);
        _order?.Invoke();
    }

    void Begin(Gesture gesture)
    {
        (_gesture, _gestureStart) = (gesture, Time.Elapsed);
        if (gesture != Gesture.Press)
            _onArrival = null;   // until the button comes up he is still on his way to whoever was clicked before
        _ui.VirtualJoystick.Object.IsActive = gesture == Gesture.Drag && Settings.GetSetting(Settings.Setting.VisualJoystickEnabled);
    }

    void Halt()
    {
        Begin(Gesture.None);
        _avatar.SetVelocity(Vector3.Zero);
    }

    void FollowPointer()
    {
        if (!Game.Pointer.IsDown)
        {
            Begin(Gesture.None);   // no stop is asked for: the hero runs out by himself
            return;
        }
        Vector2 pointer = Game.Pointer.Position;
        Vector2 direction = (pointer - _stickCentre).Unit();
        float radius = Tweakable.Instance.JoystickOuterRingDragThresholdMultiplier * Pointer.DragDistance;
        if (direction != Vector2.Zero)
            Steer(direction);
        if (Vector2.Distance(pointer, _stickCentre) > radius)
            _stickCentre = pointer - (direction * radius);
        float pixelsPerUnit = Canvas.PixelsPerUnitOf(Game.WindowSize);
        ((Element)_ui.VirtualJoystick.Object).CentreOn(_stickCentre / pixelsPerUnit);
        _ui.VirtualJoystick.InnerRing.CentreOn(pointer / pixelsPerUnit);
    }

    /// <summary>As in the window, y points down. The keys are silent while a popup covers the level.</summary>
    Vector2 HeldDirection()
    {
        var direction = new Vector2(Held(Key.D, Key.Right) - Held(Key.A, Key.Left), Held(Key.S, Key.Down) - Held(Key.W, Key.Up));
        return direction != Vector2.Zero && Game.Pointer.CanReach(_ui.Background) ? Vector2.Normalize(direction) : Vector2.Zero;

        int Held(Key letter, Key arrow) => Game.Keyboard.IsHeld(letter) || Game.Keyboard.IsHeld(arrow) ? 1 : 0;
    }

    /// <summary>Walks so that the hero moves along a direction of the window, and gathers speed from the gesture's start.</summary>
    void Steer(Vector2 onScreen)
    {
        Vector3 sight = _camera.Object.Forward;
        Vector3 aside = Vector3.Transform(new Vector3(onScreen.X, -onScreen.Y, 0), _camera.Object.Rotation);
        Vector2 onGround = (aside - (sight * (aside.Y / sight.Y))).Flat().Unit();
        float secondsToFullSpeed = Tweakable.Instance.PlayerAccelerationVirtualJoystick;
        float ramp = secondsToFullSpeed == 0 ? 0 : MathF.Min((float)(Time.Elapsed - _gestureStart + Time.Delta) / secondsToFullSpeed, 1);
        _avatar.SetVelocity(onGround.Raised() * ramp);
    }
}
