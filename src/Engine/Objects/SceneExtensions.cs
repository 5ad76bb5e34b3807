namespace Engine;

/// <summary>The way from an object up to its scene.</summary>
public static class SceneExtensions
{
    extension(SceneObject member)
    {
        public Scene Scene => member as Scene ?? member.Parent?.Scene ?? throw new InvalidOperationException($"'{member.Path}' is in no scene.");
    }
}
