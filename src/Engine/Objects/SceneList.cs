namespace Engine;

/// <summary>The scenes of a game. Loading waits for the next frame, so the code that asks for it ends in the world that it began in.</summary>
public sealed class SceneList
{
    readonly Game _game;
    readonly IReadOnlyDictionary<string, Action<Scene>> _recipes;
    readonly List<Scene> _loaded;
    readonly Queue<(string Name, bool IsAlone, TaskCompletionSource<Scene> Done)> _wanted = [];

    internal SceneList(Game game, IReadOnlyDictionary<string, Action<Scene>> recipes)
    {
        _game = game;
        _recipes = recipes;
        Persistent = new(game, "Persistent");
        Current = new(game, "Empty");
        _loaded = [Current];
    }

    /// <summary>The one that was loaded last.</summary>
    public Scene Current { get; private set; }

    /// <summary>All but the persistent one, oldest first.</summary>
    public IReadOnlyList<Scene> Loaded => _loaded;

    /// <summary>The home of what outlives every change of scene.</summary>
    public Scene Persistent { get; }

    /// <summary>Whether the next frame loads a scene, and so may take long.</summary>
    public bool IsLoading => _wanted.Count > 0;

    public bool Has(string name) => _recipes.ContainsKey(name);

    /// <summary>Replaces the loaded scenes. Their objects are gone, and their tasks have cleaned up, before the new one is filled.</summary>
    public Task<Scene> Load(string name) => Want(name, isAlone: true);

    /// <summary>Loads a scene beside those that are there.</summary>
    public Task<Scene> LoadAdded(string name) => Want(name, isAlone: false);

    /// <summary>Like <see cref="Load"/>, for a scene that takes long: the loading picture is up until it, and whatever it adds, is there.</summary>
    public async Task LoadBehindPicture(string name)
    {
        using (await _game.State<Display>().ShowLoading(Persistent.Token))
        {
            await Load(name);
            await Frame.Until(() => !IsLoading, Persistent.Token);
        }
    }

    /// <summary>A scene that is asked for meanwhile waits for the next frame.</summary>
    internal void LoadRequested()
    {
        for (int due = _wanted.Count; due > 0; due--)
        {
            (string name, bool isAlone, TaskCompletionSource<Scene> done) = _wanted.Dequeue();
            if (isAlone)
                UnloadScenes();
            _loaded.Add(Current = new(_game, name));
            Fill(Current, done);
        }
    }

    internal void UnloadAll()
    {
        _loaded.Add(Persistent);
        UnloadScenes();
    }

    Task<Scene> Want(string name, bool isAlone)
    {
        if (!Has(name))
            throw new ArgumentException($"No scene is called '{name}'.", nameof(name));
        TaskCompletionSource<Scene> done = new();
        _wanted.Enqueue((name, isAlone, done));
        return done.Task;
    }

    void Fill(Scene scene, TaskCompletionSource<Scene> done)
    {
        try
        {
            _recipes[scene.Name](scene);
        }
        catch (Exception error)
        {
            Log.Error(error, scene);
            done.SetException(error);
            return;
        }
        done.SetResult(scene);
    }

    void UnloadScenes()
    {
        _loaded.ForEach(static scene => scene.DestroyNow());
        _loaded.Clear();
        _game.Waits.EndCancelled();
    }
}
