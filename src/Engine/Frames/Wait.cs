using System.Threading.Tasks.Sources;

namespace Engine;

/// <summary>Holds one waiting task. When the task has gone on, it joins the idle ones to be used again.</summary>
sealed class Wait(Stack<Wait> idle) : IValueTaskSource
{
    ManualResetValueTaskSourceCore<bool> _core;
    Awaited _awaited;

    public ValueTask Begin(in Awaited awaited)
    {
        _awaited = awaited;
        return new(this, _core.Version);
    }

    /// <summary>Ends the wait if it was cancelled. The task cleans up inside this call.</summary>
    public bool EndIfCancelled()
    {
        if (_awaited.CancelledBy is not { } token)
            return false;
        _core.SetException(new OperationCanceledException(token));
        return true;
    }

    /// <summary>Ends the wait if its moment has come. The task goes on inside this call.</summary>
    public bool EndIfDue(GameTime now)
    {
        try
        {
            if (!_awaited.HasCome(now))
                return false;
        }
        catch (Exception ofCondition)
        {
            _core.SetException(ofCondition);
            return true;
        }
        _core.SetResult(true);
        return true;
    }

    ValueTaskSourceStatus IValueTaskSource.GetStatus(short token) => _core.GetStatus(token);

    // Asked to use the scheduling context, the core would post the task, and it would go on a step later in the frame.
    void IValueTaskSource.OnCompleted(Action<object?> continuation, object? state, short token, ValueTaskSourceOnCompletedFlags flags) =>
        _core.OnCompleted(continuation, state, token, flags & ValueTaskSourceOnCompletedFlags.FlowExecutionContext);

    void IValueTaskSource.GetResult(short token)
    {
        if (_core.GetStatus(token) == ValueTaskSourceStatus.Pending)
            throw new InvalidOperationException("A wait for a frame must be awaited; blocking on it would stop the frames.");
        try
        {
            _core.GetResult(token);
        }
        finally
        {
            _awaited = default;   // or an idle wait would keep a whole scene alive through its condition
            _core.Reset();
            idle.Push(this);
        }
    }
}
