using System.Collections;

namespace KVR;

/// <summary>A singleton that is built, when there is none to be found, from the game's template with the full name of its class.</summary>
public abstract class AutoLoadSingleton<T> : Singleton<T> where T : AutoLoadSingleton<T>, new()
{
    /// <summary>Null without a template, and while the game quits.</summary>
    protected static new T? Instance
    {
        get
        {
            Create();
            return Singleton<T>.Instance;
        }
    }

    public static void Create()
    {
        if (!IsQuitting && Singleton<T>.Instance == null)
            Singleton<T>.Instance = Load();
    }

    /// <summary>The steps of a <see cref="Routine"/>. The new instance takes the place of any other, which lives on.</summary>
    public static IEnumerator CreateAsync()
    {
        yield return null;
        Singleton<T>.Instance = Load() ?? throw new InvalidOperationException($"There is no template '{ObjectName}' with that component.");
    }

    protected override void OnApplicationQuit() => IsQuitting = true;

    static T? Load()
    {
        if (Game.Current.Templates.GetValueOrDefault(ObjectName)?.BuildObject().Get<T>() is not { } copy)
            return null;
        copy.Object.Name = ObjectName;
        Game.Current.Scenes.Current.Children.Add(copy.Object);
        return copy;
    }
}
