using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Fights;

/// <summary>A piece of loot on the floor. It is hidden until its enemy falls, hops out, and flies to the hero when he has won.</summary>
public sealed class LootPickup : Component
{
    const float HopHeight = 0.9f;

    static readonly Motion Hop = new(0.4f, Ease.Linear);

    Model _model = null!;
    string _sound = "";

    /// <param name="sound">The audio event of its arrival.</param>
    public static Template<LootPickup> Template(string model, string sound) => new(model, loot =>
    {
        (loot._model, loot._sound) = (loot.Object.AddModel(model), sound);
        loot.Object.Scale = new(1.15f);
        loot.Object.IsActive = false;
    });

    public async Task FlyTo(SceneObject hero, int placeInLine, CancellationToken token)
    {
        UITweakable.LootEffectValues timing = UITweakable.Instance.LootEffect;
        await Frame.Until(() => Object.IsActive, token);
        await Frame.Delay(timing.DelayBeforeFly + placeInLine * timing.StaggerDuration, token);
        Vector3 start = Position;
        await Object.Animate(new(timing.FlyDuration, Ease.In), t =>
        {
            Position = Vector3.Lerp(start, hero.Position, t) + new Vector3(0, HopHeight * (t + float.SinPi(t)), 0);
            _model.Scale = new(1 - (0.7f * t * t));
        }, token);
        VantorAudio.HandleAudioEvent(_sound);
        Object.Destroy();
    }

    protected override void OnEnable() => _model.Animate(Hop, t =>
    {
        _model.LocalPosition = new(0, HopHeight * 4 * t * (1 - t), 0);
        _model.Scale = new(MathF.Max(0.01f, Ease.OutBack(t)));
    }).Drop(this);
}
