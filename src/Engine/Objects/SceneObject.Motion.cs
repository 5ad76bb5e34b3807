using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// What an object can do by itself over time. Each is a task, to be awaited or dropped, that is cancelled with the object.
/// A new motion takes over from a running one of the same kind, which then ends where it is.
/// </summary>
partial class SceneObject
{
    Dictionary<string, int>? _latestMotions;

    public Task MoveTo(Vector3 localPosition, Motion motion, CancellationToken token = default) =>
        Animate(motion, Between(LocalPosition, localPosition, place => LocalPosition = place), token);

    public Task ScaleTo(float scale, Motion motion, CancellationToken token = default) =>
        Animate(motion, Between(Scale, new(scale), size => Scale = size), token);

    /// <summary>Swells beyond its natural size, quickly, and shrinks back to it.</summary>
    public Task Punch(float strength, Motion motion, CancellationToken token = default) =>
        Animate(motion, share => Scale = new Vector3(1 + (strength * (1 - share) * float.SinPi(share))), token);

    /// <summary>Shows the numbers on the way from one to another, and the last one exactly.</summary>
    public Task Count(double from, double to, Motion motion, Action<double> show, CancellationToken token = default) =>
        Animate(motion, share => show(share < 1 ? double.Lerp(from, to, share) : to), token);

    /// <summary>Calls <paramref name="apply"/> now and in every frame with how far the motion is, from 0 to 1.</summary>
    public async Task Animate(Motion motion, Action<float> apply, CancellationToken token = default, [CallerMemberName] string kind = "")
    {
        _latestMotions ??= [];
        int number = _latestMotions[kind] = _latestMotions.GetValueOrDefault(kind) + 1;
        float seconds = 0;
        apply(motion.At(seconds));
        while (seconds < motion.End)
        {
            await Game.Current.Waits.Add(new() { Token = token, OwnerToken = Token });
            if (_latestMotions[kind] != number)
                return;
            seconds += motion.Unscaled ? Time.UnscaledDelta : Time.Delta;
            apply(motion.At(seconds));
        }
    }

    static Action<float> Between(Vector3 from, Vector3 to, Action<Vector3> set) => share => set(Vector3.Lerp(from, to, share));
}
