using Vantor.Gameplay.Models;

namespace Vantor.LevelGenerator.Geometry;

static class BackdropExtensions
{
    /// <summary>Adds scenery that stands where nobody walks, and so needs no body.</summary>
    public static Model AddBackdrop(this SceneObject parent, string name, Vector3 at, float turn, float scale = 1)
    {
        Model model = parent.AddModel(name, at, turn, scale);
        model.View.IsStill = model.Info.Clips.Count == 0;
        return model;
    }
}
