using System.Runtime.CompilerServices;

namespace Engine;

// PENDING(lead): delete this file once Game has a public State<T>() and a public Nearest.
public static class GameStateFace
{
    extension(Game game)
    {
        public static Game? Nearest => SynchronizationContext.Current?.GetType().Assembly == typeof(Game).Assembly ? Game.Current : null;

        public T State<T>() where T : class, new() => Table<T>.ByGame.GetOrCreateValue(game);
    }

    static class Table<T> where T : class
    {
        public static readonly ConditionalWeakTable<Game, T> ByGame = [];
    }
}
