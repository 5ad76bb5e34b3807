using Vantor.GameData;

namespace Vantor.Gameplay.Models;

/// <summary>The ways in which models and effects come into a scene. Turns are degrees, from +z towards +x.</summary>
public static class ModelExtensions
{
    /// <summary>Dresses the model "hero"; <paramref name="held"/> are parts such as "Weapon_Bow".</summary>
    public static void Dress(this HeroLook look, Model hero, params IEnumerable<string> held)
    {
        hero.View.Parts = ["Head", "Body", look.Hair, look.Outfit, .. held];
        hero.View.TintOf["Head"] = look.Skin;
        hero.View.TintOf[look.Hair] = look.HairColour;
    }

    extension(SceneObject parent)
    {
        /// <summary>A model that stops nobody and may move: a creature, loot, a mark.</summary>
        public Model AddModel(string name, Vector3 at = default, float turn = 0, float scale = 1, StateMachine? machine = null) =>
            parent.Adopt(Posed(new(name, machine), at, turn, scale));

        /// <summary>A model with solid bodies that may still change or go: a gate, a chest, an urn.</summary>
        public Model AddProp(string name, Vector3 at = default, float turn = 0, float scale = 1) =>
            parent.Adopt(Posed(new(name), at, turn, scale).AddBodies());

        /// <summary>A model with solid bodies that stays for good: a floor, a wall, a pillar. The window merges those without clips.</summary>
        public Model AddScenery(string name, Vector3 at = default, float turn = 0, float scale = 1)
        {
            Model model = Posed(new(name), at, turn, scale).AddBodies();
            model.View.IsStill = model.Info.Clips.Count == 0;
            return parent.Adopt(model);
        }

        /// <summary>Creates something at a place of the world, in the scene of this object but not moving with it.</summary>
        public T Spawn<T>(Template<T> template, Vector3 position, Quaternion? rotation = null) where T : Component, new() =>
            parent.Scene.Create(template, position, created => created.Object.LocalRotation = rotation ?? Quaternion.Identity);

        Model Adopt(Model model)
        {
            parent.Children.Add(model);
            return model;
        }
    }

    static Model Posed(Model model, Vector3 at, float turn, float scale)
    {
        model.LocalPosition = at;
        model.LocalRotation = Quaternion.TurnByDegrees(turn);
        model.Scale = new(scale);
        return model;
    }
}
