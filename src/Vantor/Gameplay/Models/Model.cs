namespace Vantor.Gameplay.Models;

/// <summary>
/// A model of the content as a scene object: it is drawn, carries its lights and plays its clips.
/// <code>room.AddProp("brazier", at: new(3, 0, 5), turn: 90);</code>
/// </summary>
public sealed partial class Model : SceneObject
{
    static readonly StateMachine Idling = new("Idle");

    /// <summary>The models whose lights are open fire.</summary>
    static readonly string[] Burning = ["torch", "brazier"];

    readonly Animator? _animator;

    /// <param name="machine">How its clips follow each other. Without one it plays "Idle", and opens if it can.</param>
    public Model(string name, StateMachine? machine = null)
    {
        Name = name;
        Info = ModelInfo.Of(name);
        View = Add<ModelView>();
        View.Model = name;
        View.ShadowRadius = Info.Bodies is [{ Shape: "capsule" } creature] ? creature.Radius * 1.35f : 0;
        if (Info.Clips.Count > 0)
        {
            _animator = Add<Animator>();
            (_animator.Clips, _animator.Machine) = (Info.Clips, machine ?? (CanOpen ? Opening : Idling));
        }
        foreach (ModelLight light in Info.Lights)
            Kindle(light);
    }

    public ModelInfo Info { get; }

    public ModelView View { get; }

    public Animator Animator => _animator ?? throw new InvalidOperationException($"The model '{Info.Name}' has no clips.");

    /// <summary>Lights the whole model up and lets the light die away: a blow, a healing, a blessing.</summary>
    public void Flash(Colour colour, float seconds = 0.22f) =>
        Animate(new(seconds, Ease.In), t => View.Flash = colour.WithAlpha(colour.Alpha / 255f * (1 - t))).Drop(this);

    void Kindle(ModelLight light)
    {
        SceneObject lamp = Child("Light", at: new(light.X, light.Y, light.Z));
        PointLight shine = lamp.Add<PointLight>();
        (shine.Colour, shine.Strength, shine.Range, shine.Flicker) = (Colour.Parse(light.Colour), light.Strength, light.Range, light.Flicker);
        if (!Burning.Contains(Info.Name))
            return;
        lamp.Add<ParticleView>().Style = "Flame";
        lamp.Add<ParticleView>().Style = "Embers";
    }
}
