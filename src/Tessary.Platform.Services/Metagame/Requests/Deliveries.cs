namespace Tessary.Platform.Metagame.Requests;

/// <summary>
/// Tells callers how their requests have ended, in the order in which they did.
/// The end of one sends the next, which may end at once: without this, the later caller would hear first, and in the midst of the queue's work.
/// </summary>
sealed class Deliveries
{
    readonly Queue<Action> _due = [];
    bool _isHeld;

    public static Deliveries Current => Game.Current.State<Deliveries>();

    /// <summary>At once, unless they are held.</summary>
    public void Add(Action delivery) => Hold(() => _due.Enqueue(delivery));

    /// <summary>Whatever is added during the work is delivered after it, even if it throws.</summary>
    public void Hold(Action work)
    {
        bool wasHeld = _isHeld;
        _isHeld = true;
        try
        {
            work();
        }
        finally
        {
            // A delivery doesn't throw: what its receiver throws stays in a task.
            while (!wasHeld && _due.TryDequeue(out Action? delivery))
                delivery();
            _isHeld = wasHeld;
        }
    }
}
