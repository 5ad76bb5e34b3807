using System.Collections;

namespace KVR;

/// <summary>
/// Steps that run over frames, the first at once, until they end, are stopped, or their component dies. What a step yields is waited for:
/// a <see cref="TimeSpan"/> of the world's time, a condition, other steps, or the end of another routine. Anything else is one frame.
/// </summary>
public sealed class Routine
{
    readonly Component _owner;
    readonly Task _run;
    bool _isStopped;

    public Routine(Component owner, IEnumerator steps)
    {
        _owner = owner;
        _run = Run(steps);
        _run.Drop(owner);
    }

    bool IsOver => _isStopped || _run.IsCompleted;

    public void Stop() => _isStopped = true;

    async Task Run(IEnumerator steps)
    {
        CancellationToken token = _owner.Token;
        while (!_isStopped && !_owner.IsDestroyed && steps.MoveNext())
        {
            if (steps.Current is IEnumerator inner)
                await Run(inner);
            else if (steps.Current is TimeSpan delay)
                await Frame.Delay((float)delay.TotalSeconds, token);
            else if (steps.Current is Func<bool> condition)
                await Frame.Until(() => _isStopped || condition(), token);
            else if (steps.Current is Routine other)
                await Frame.Until(() => _isStopped || other.IsOver, token);
            else
                await Frame.Next(token);
        }
    }
}
