/*
 * Moves and turns one object by the clock. MoveTo and TurnTo only note start, goal and duration;
 * nothing changes until the owner calls Advance, once a frame while it is kinematic. Move and turn
 * run independently.
 */
namespace Vantor.Gameplay.Avatars;

/// <summary>A straight move and a turn that each take a given time, whatever stands in the way. A new one replaces the one under way.</summary>
sealed class TimedMovement(SceneObject moved)
{
    (Vector3 From, Vector3 To, float Seconds, float Passed) _move;
    (Quaternion From, Quaternion To, float Seconds, float Passed) _turn;

    public bool IsMoving { get; private set; }

    public bool IsTurning { get; private set; }

    /// <summary>Returns the move's speed.</summary>
    public float MoveTo(Vector3 place, float seconds)
    {
        (_move, IsMoving) = ((moved.Position, place, seconds, 0), true);
        // 6 m in 2 s gives 3. Without a duration it gives 0, and the next Advance jumps to the
        // place.
        return seconds > 0 ? Vector3.Distance(moved.Position, place) / seconds : 0;
    }

    public void TurnTo(Vector3 point, float seconds)
    {
        // A point at his own position gives no direction, so the turn keeps the present rotation
        // but still takes its time.
        Vector3 way = point - moved.Position;
        (_turn, IsTurning) = ((moved.Rotation, way.LengthSquared() > 1e-10f ? Quaternion.LookAlong(way) : moved.Rotation, seconds, 0), true);
    }

    public void StopMoving() => IsMoving = false;

    public void StopTurning() => IsTurning = false;

    public void Advance(float seconds)
    {
        if (IsTurning)
        {
            float share = ShareOf(_turn.Passed += seconds, _turn.Seconds);
            (moved.Rotation, IsTurning) = (Quaternion.Slerp(_turn.From, _turn.To, share), share < 1);
        }
        if (IsMoving)
        {
            float share = ShareOf(_move.Passed += seconds, _move.Seconds);
            (moved.Position, IsMoving) = (Vector3.Lerp(_move.From, _move.To, share), share < 1);
        }
    }

    /// <summary>
    /// At the end the share is exactly 1, which lands on the goal and clears the flag. Zero seconds
    /// never divide.
    /// </summary>
    static float ShareOf(float passed, float seconds) => passed < seconds ? passed / seconds : 1;
}
