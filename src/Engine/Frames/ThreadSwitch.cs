/*
 * Serves as its own awaiter, moving a task onto the game's thread through its queue.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>What <see cref="Game.SwitchToItsThread"/> lets a task await.</summary>
public readonly struct ThreadSwitch(Game game) : INotifyCompletion
{
    public bool IsCompleted => game.IsOnItsThread;

    public ThreadSwitch GetAwaiter() => this;

    /// <summary>
    /// Reached only when IsCompleted was false; RunPosted runs it after that frame's due waits.
    /// </summary>
    public void OnCompleted(Action continuation) => game.Post(continuation);

    public void GetResult() { }
}
