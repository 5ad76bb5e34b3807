namespace Vantor.Gameplay.Dungeon;

/// <summary>One pass of the run loop: the hero walks freely until an interrupt takes over. The first to do so owns the pass to its end.</summary>
sealed class RunPass(CancellationToken run) : IDisposable
{
    /// <summary>Cancelled when the hero is to stop.</summary>
    public CancellationTokenSource Movement { get; } = CancellationTokenSource.CreateLinkedTokenSource(run);

    public Interrupt? Owner { get; private set; }

    public bool IsOpenTo(Interrupt interrupt) => Owner is null || Owner == interrupt;

    /// <summary>Stops the hero, unless another interrupt is at work; returns whether the pass is this one's.</summary>
    public bool TakeOver(Interrupt interrupt)
    {
        if (Owner is null)
        {
            Owner = interrupt;
            Movement.Cancel();
        }
        return Owner == interrupt;
    }

    public void Dispose() => Movement.Dispose();
}
