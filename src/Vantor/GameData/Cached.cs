using System.Collections.Concurrent;

namespace Vantor.GameData;

/// <summary>Something that is read from the content once. All games on one content folder share it, so it must never be changed.</summary>
public sealed class Cached<T>(Func<T> load) where T : class
{
    readonly ConcurrentDictionary<string, T> _byFolder = [];

    /// <summary>A failed load is not remembered: the next call tries again.</summary>
    public T Value => _byFolder.GetOrAdd(Game.Current.Assets.Folder, static (_, read) => read(), load);
}
