using CorvaneCore.SystemExtensions;

namespace CorvaneCore.EngineExtensions;

/// <summary>Moves and turns in the world's space and time. Each has a "Snap" form that jumps to its end once <c>snapCt</c> is cancelled.</summary>
public static class TransformExtensions
{
    extension(SceneObject transform)
    {
        public Task MoveToAsync(Vector3 position, TimeSpan duration, CancellationToken ct) =>
            transform.MoveToSnapAsync(position, duration, CancellationToken.None, ct);

        public Task MoveToSnapAsync(Vector3 position, TimeSpan duration, CancellationToken snapCt, CancellationToken ct) =>
            transform.TweenSnapAsync(position, duration, Ease.Linear, snapCt, ct);

        public Task TweenAsync(Vector3 position, TimeSpan duration, Func<float, float> tweenFunc, CancellationToken ct) =>
            transform.TweenSnapAsync(position, duration, tweenFunc, CancellationToken.None, ct);

        /// <summary>Moves on a straight line at the pace of a curve, but never beyond the line's ends.</summary>
        public Task TweenSnapAsync(Vector3 position, TimeSpan duration, Func<float, float> tweenFunc, CancellationToken snapCt, CancellationToken ct)
        {
            Vector3 start = transform.Position;
            return duration.OnUpdateSnapAsync(
                alpha => transform.Position = start + ((position - start) * Math.Clamp(tweenFunc(alpha), 0, 1)), snapCt, ct);
        }

        public Task RotateTowardsAsync(Vector3 target, float degreesPerSecond, TimeSpan duration, CancellationToken ct) =>
            transform.RotateTowardsSnapAsync(target, degreesPerSecond, duration, CancellationToken.None, ct);

        /// <summary>Turns towards a point for the whole duration, as far as that rate of turning gets it.</summary>
        public Task RotateTowardsSnapAsync(Vector3 target, float degreesPerSecond, TimeSpan duration, CancellationToken snapCt, CancellationToken ct)
        {
            float reach = float.DegreesToRadians(degreesPerSecond) * (float)duration.TotalSeconds;
            Vector3 facing = transform.Forward.TurnTowards(target - transform.Position, reach);
            return transform.SlerpSnapAsync(Quaternion.LookAlong(facing), duration, snapCt, ct);
        }

        public Task SlerpAsync(Quaternion target, TimeSpan duration, CancellationToken ct) =>
            transform.SlerpSnapAsync(target, duration, CancellationToken.None, ct);

        public Task SlerpSnapAsync(Quaternion target, TimeSpan duration, CancellationToken snapCt, CancellationToken ct)
        {
            Quaternion start = transform.Rotation;
            return duration.OnUpdateSnapAsync(alpha => transform.Rotation = Quaternion.Slerp(start, target, alpha), snapCt, ct);
        }
    }
}
