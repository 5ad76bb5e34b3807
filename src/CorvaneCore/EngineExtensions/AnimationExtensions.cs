namespace CorvaneCore.EngineExtensions;

/// <summary>
/// Plays a named motion and waits for its end. These tasks always complete normally:
/// on cancellation, which leaves the motion playing, and when the player is destroyed on the way.
/// </summary>
public static class AnimationExtensions
{
    extension(MotionPlayer animation)
    {
        public Task PlayAsync(string animationName, CancellationToken ct) => PlayAsyncOnUpdate(animation, animationName, static () => false, ct);

        /// <summary>Asks for the speed in every frame, and restores the former one afterwards.</summary>
        public async Task PLayAsyncSpeedUp(string animationName, Func<float> speedFactor, CancellationToken ct)
        {
            float formerSpeed = animation.Speed;
            await PlayAsyncOnUpdate(animation, animationName, () =>
            {
                animation.Speed = speedFactor();
                return false;
            }, ct);
            animation.Speed = formerSpeed;
        }

        /// <summary>Jumps to the last pose as soon as <paramref name="isSnapped"/> says so.</summary>
        public Task PlayAsyncSnap(string animationName, Func<bool> isSnapped, CancellationToken ct) =>
            PlayAsyncOnUpdate(animation, animationName, () =>
            {
                if (!isSnapped())
                    return false;
                animation.Pose(animationName, 1);
                animation.Stop();
                return true;
            }, ct);
    }

    static async Task PlayAsyncOnUpdate(MotionPlayer animation, string animationName, Func<bool> onUpdate, CancellationToken ct)
    {
        animation.Play(animationName, animation.Speed);
        while (animation.IsPlaying && !ct.IsCancellationRequested)
        {
            await Frame.Next(CancellationToken.None);
            if (ct.IsCancellationRequested || animation.IsDestroyed || onUpdate())
                return;
        }
    }
}
