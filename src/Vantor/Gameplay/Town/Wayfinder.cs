using Vantor.Hero;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Town;

/// <summary>Tells a newcomer how to walk, and points from the edge of the screen at whoever has news but is out of view.</summary>
public sealed partial class Wayfinder : Component
{
    const float FadeSeconds = 0.25f;

    /// <summary>In units from the window's edges: clear of the counters above and the bar below.</summary>
    static readonly Vector2 TopLeftRoom = new(90, 200), BottomRightRoom = new(90, 260);

    Townsperson[] _people = [];

    protected override void OnStart() => _people = [.. Game.World.FindAll<Townsperson>()];

    protected override void OnLateUpdate()
    {
        bool isBusy = Game.World.Find<Popup>() != null;
        Fade(_firstSteps, isShown: !isBusy && PlayerState.CharacterData is { DungeonsCompleted: 0, ActiveQuests.Count: 0 });
        Fade(_pointer, isShown: !isBusy && Array.Find(_people, person => person.HasNews) is { } giver && PointAt(giver.Position));
    }

    static void Fade(Element sign, bool isShown)
    {
        sign.Opacity = Math.Clamp(sign.Opacity + ((isShown ? Time.Delta : -Time.Delta) / FadeSeconds), 0, 1);
        sign.IsActive = sign.Opacity > 0;
    }

    /// <summary>False if the place is in view, where its own bubble says enough.</summary>
    bool PointAt(Vector3 place)
    {
        if (Game.Camera is not { } camera)
            return false;
        float scale = Canvas.PixelsPerUnitOf(Game.WindowSize);
        Vector2 size = Game.WindowSize / scale;
        Vector2 spot = camera.ToWindow(place) / scale ?? new(size.X / 2, 2 * size.Y);   // behind the camera is far below the screen
        Vector2 edge = Vector2.Min(Vector2.Max(spot, TopLeftRoom), size - BottomRightRoom);
        if (new Area(new(0, TopLeftRoom.Y), size).Contains(spot))
            return false;
        _pointer.CentreOn(edge);
        _arrow.Turn = float.RadiansToDegrees(MathF.Atan2(spot.Y - edge.Y, spot.X - edge.X));
        _arrow.Scale = new(1 + (0.12f * Motions.Pulse()));
        return true;
    }
}
