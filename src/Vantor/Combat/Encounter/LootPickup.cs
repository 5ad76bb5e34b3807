using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;

namespace Vantor.Combat.Encounter;

/// <summary>A piece of loot on the floor. It is hidden until its enemy falls, hops out, and flies to the hero when he has won.</summary>
public sealed class LootPickup : Component
{
    const float HopHeight = 0.9f;

    static readonly Motion Hop = new(0.4f, Ease.Linear);

    Model _model = null!;

    public static Template<LootPickup> Template(string model) => new(model, loot =>
    {
        loot._model = loot.Object.AddModel(model);
        loot.Object.Scale = new(1.15f);
        loot.Object.IsActive = false;
    });

    public async Task FlyTo(SceneObject hero, int placeInLine, CancellationToken token)
    {
        UITweakable.LootEffectValues timing = UITweakable.Instance.LootEffect;
        await Frame.Until(() => Object.IsActive, token);
        await Frame.Delay(timing.DelayBeforeFly + placeInLine * timing.StaggerDuration, token);
        Vector3 start = Position;
        await Object.Animate(new(timing.FlyDuration, Ease.In), t => Position = Vector3.Lerp(start, hero.Position, t), token);
        Object.Destroy();
    }

    protected override void OnEnable() => _model.Animate(Hop, t =>
    {
        _model.LocalPosition = new(0, HopHeight * 4 * t * (1 - t), 0);
        _model.Scale = new(MathF.Max(0.01f, Ease.OutBack(t)));
    }).Drop(this);
}
