using Vantor.Gameplay.Models;
using Vantor.Interface.Dungeon.Dialogs;

namespace Vantor.Gameplay.Encounters;

/// <summary>The figure and the bubble of somebody, or something, that talks.</summary>
readonly record struct Speaker(Model Figure, StoryBubble Bubble)
{
    /// <summary>A person talks and waves until somebody has listened.</summary>
    static readonly StateMachine Beckoning = new StateMachine("Talk", "Idle").Go("Idle", from: "Talk", on: "Talked");

    /// <summary>Null for a thing that doesn't move, such as a sign.</summary>
    public Animator? Animator => Figure.Get<Animator>();

    public static Speaker AddTo(SceneObject parent, string model)
    {
        ModelInfo info = ModelInfo.Of(model);
        Model figure = parent.AddModel(model, machine: info.Clips.ContainsKey("Talk") ? Beckoning : null).AddBodies().KeepBelowEyeLevel();
        return new(figure, parent.Create(StoryBubble.Template, at: new(0, info.Height + 0.2f, 0)));
    }
}
