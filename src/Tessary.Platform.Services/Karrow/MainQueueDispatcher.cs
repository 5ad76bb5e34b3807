/*
 * Queues actions and runs them in OnUpdate in the order they came, so Dispatch returns without
 * waiting for them. Create finds or makes the dispatcher of the current game. The game's state
 * holds it, so later calls get the same one.
 */
using System.Collections.Concurrent;

namespace Karrow;

/// <summary>Takes actions from any thread, and runs them in its next update.</summary>
public sealed class MainQueueDispatcher : Component, IKarrowQueueDispatcher
{
    readonly ConcurrentQueue<Action> _actions = [];

    /// <summary>The game's one dispatcher, made if there is none.</summary>
    public static MainQueueDispatcher Create(bool dontDestroyOnLoad)
    {
        Game game = Game.Current;
        Slot slot = game.State<Slot>();
        if (slot.Instance == null)
        {
            // The flag counts only when the dispatcher is made; later calls get the existing one,
            // whichever scene it was put in.
            Scene home = dontDestroyOnLoad ? game.Scenes.Persistent : game.Scenes.Current;
            slot.Instance = home.Child(typeof(MainQueueDispatcher).FullName!).Add<MainQueueDispatcher>();
        }
        return slot.Instance;
    }

    public void Dispatch(Action action) => _actions.Enqueue(action);

    protected override void OnUpdate()
    {
        // The count is taken once, so an action added by another waits: with three queued, of
        // which the first adds a fourth, three run now.
        for (int due = _actions.Count; due > 0 && _actions.TryDequeue(out Action? action); due--)
        {
            // A failing action is logged, and those behind it still run.
            try
            {
                action();
            }
            catch (Exception error)
            {
                Log.Error($"Exception ocurred on dispatcher list: {error}");
            }
        }
    }

    sealed class Slot
    {
        public MainQueueDispatcher? Instance { get; set; }
    }
}
