using System.Text.RegularExpressions;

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
        View.ShadowRadius = ShadowRadiusOf(Info);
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

    /// <summary>What shines has neither shadow nor outline. What has no single body has both, but no soft disc below it.</summary>
    static float ShadowRadiusOf(ModelInfo info) => info.Bodies switch
    {
        _ when Shining().IsMatch(info.Name) => 0,
        [{ Shape: "capsule" } creature] => creature.Radius * 1.35f,
        [{ Size: var size }] when size.X < 2 && size.Y < 2 => (size.X + size.Y) * 0.3f,
        _ => 0.01f,
    };

    [GeneratedRegex("^(slash|ring_|runes_|bolt_|arrow|hit_flash|lightning_bolt|burning_ground)|(_effect|_mark)$")]
    private static partial Regex Shining();

    void Kindle(ModelLight light)
    {
        SceneObject lamp = Child("Light", at: new(light.X, light.Y, light.Z));
        PointLight shine = lamp.Add<PointLight>();
        (shine.Colour, shine.Strength, shine.Range, shine.Flicker) = (Colour.Parse(light.Colour), light.Strength, light.Range, light.Flicker);
        if (!Burning.Contains(Info.Name))
            return;
        lamp.Add<ParticleView>().Style = ParticleStyles.Flame;
        lamp.Add<ParticleView>().Style = ParticleStyles.Embers;
    }
}
