namespace Engine;

/// <summary>The root of objects that are loaded and unloaded together.</summary>
public sealed class Scene : SceneObject
{
    internal Scene(Game game, string name)
    {
        Name = name;
        EnterWorld(game);
    }
}
