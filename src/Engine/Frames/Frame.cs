namespace Engine;

/// <summary>
/// What tasks wait for. Every wait ends at the beginning of a frame, before the components' updates.
/// So does a cancelled one: the code that cancels is never interrupted by the code that it cancelled.
/// </summary>
public static class Frame
{
    public static FrameTask Next(CancellationToken token) => Game.Current.Waits.Add(new() { Token = token });

    /// <summary>Waits for seconds of the world's time, or of real time if it is to go on while the world stands still.</summary>
    public static FrameTask Delay(float seconds, CancellationToken token, bool unscaled = false) => Game.Current.Waits.Add(unscaled
        ? new() { Token = token, UnscaledTime = Time.UnscaledElapsed + seconds }
        : new() { Token = token, Time = Time.Elapsed + seconds });

    /// <summary>Waits for a condition, which is asked once in each frame from the next one on.</summary>
    public static FrameTask Until(Func<bool> condition, CancellationToken token) =>
        Game.Current.Waits.Add(new() { Token = token, Condition = condition });

    /// <summary>Listens to an event until it is raised, and returns the first thing that it told.</summary>
    public static async Task<T> Event<T>(Action<Action<T>> join, Action<Action<T>> leave, CancellationToken token)
    {
        List<T> heard = [];
        Action<T> listener = heard.Add;
        join(listener);
        try
        {
            await Until(() => heard.Count > 0, token);
            return heard[0];
        }
        finally
        {
            leave(listener);
        }
    }

    /// <summary>Waits for all of the tasks. The first failure ends the wait; the others run on, and their failures are logged.</summary>
    public static async Task WhenAll(params IEnumerable<Task> tasks)
    {
        List<Task> running = [.. tasks];
        while (running.Count > 0)
        {
            Task ended = await Task.WhenAny(running);
            running.Remove(ended);
            if (!ended.IsCompletedSuccessfully)
                running.ForEach(static task => task.Drop());
            await ended;
        }
    }

    /// <summary>
    /// Lets several things race and returns the index of the first to end; of several in one frame, the lowest. The rest are cancelled.
    /// <code>bool buys = await Frame.WhenAny(token, _buy.NextClick, _close.NextClick) == 0;</code>
    /// </summary>
    public static async Task<int> WhenAny(CancellationToken token, params Func<CancellationToken, Task>[] sides)
    {
        using var race = CancellationTokenSource.CreateLinkedTokenSource(token);
        List<Task> runners = new(sides.Length);
        try
        {
            runners.AddRange(sides.Select(side => side(race.Token)));
            int first;
            while ((first = runners.FindIndex(static runner => runner.IsCompleted)) < 0)
                await Next(token);

            Task winner = runners[first];
            runners.RemoveAt(first);
            await winner;
            return first;
        }
        finally
        {
            race.Cancel();
            runners.ForEach(static loser => loser.Drop());
        }
    }

    /// <summary>Says that nobody will await a task. If it fails, that is logged; being cancelled is no failure.</summary>
    public static async void Drop(this Task task, Living? owner = null)
    {
        // Looking at the result in place of catching it spares every cancelled task one more exception.
        await task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (task.Exception?.InnerException is { } error and not OperationCanceledException)
            Log.Error(error, owner);
    }
}
