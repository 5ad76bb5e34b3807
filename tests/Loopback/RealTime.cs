using System.Diagnostics;

namespace Loopback;

/// <summary>Waiting for sockets and threads, which take real time while a game without a window would race ahead.</summary>
public static class RealTime
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    /// <summary>Steps the game until something is true. Its clocks stand still meanwhile, unless <paramref name="timePasses"/>.</summary>
    public static void Await(this HeadlessGame game, Func<bool> condition, bool timePasses = false)
    {
        long start = Stopwatch.GetTimestamp();
        float step = game.Step;
        game.Step = timePasses ? step : 0;
        try
        {
            for (int frames = 0; !condition(); frames++)
            {
                if (Stopwatch.GetElapsedTime(start) > Patience)
                    throw new TimeoutException($"It didn't happen within {Patience.TotalSeconds} seconds.");
                if (frames > 3)
                    Thread.Sleep(1);
                game.RunFrame();
            }
        }
        finally
        {
            game.Step = step;
        }
    }

    /// <summary>Steps the game until a task has ended, and throws what it threw.</summary>
    public static void Await(this HeadlessGame game, Task task, bool timePasses = false)
    {
        game.Await(() => task.IsCompleted, timePasses);
        task.GetAwaiter().GetResult();
    }

    /// <summary>Steps the game until a task has ended, and returns its result.</summary>
    public static T Await<T>(this HeadlessGame game, Task<T> task, bool timePasses = false)
    {
        game.Await(() => task.IsCompleted, timePasses);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Makes a call and returns what its callback was given. A second call of that callback throws.</summary>
    public static T Answer<T>(this HeadlessGame game, Action<Action<T>> call, bool timePasses = false)
    {
        var answer = new TaskCompletionSource<T>();
        call(answer.SetResult);
        return game.Await(answer.Task, timePasses);
    }
}
