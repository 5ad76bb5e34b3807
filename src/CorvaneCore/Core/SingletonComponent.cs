namespace CorvaneCore.Core;

/// <summary>A component of which the game has one, made on first use if no scene brought it along.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    public static T Instance =>
        Game.Current.World.Find<T>(hiddenToo: true) ?? Game.Current.Scenes.Persistent.Child($"{typeof(T).Name} (Singleton)").Add<T>();
}
