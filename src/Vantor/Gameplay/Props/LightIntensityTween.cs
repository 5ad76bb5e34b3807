/*
 * Moves a light's strength along a curve between its strength at the start and MaxIntensity, after
 * one random wait.
 */
using CorvaneCore.Random;

namespace Vantor.Gameplay.Props;

/// <summary>Lets the light on its object swell from its own strength, over and over. Each begins at another moment.</summary>
public sealed class LightIntensityTween : Component
{
    PointLight _light = null!;
    /// <summary>
    /// Negative _passed is the wait: with MaxDelay 1 and a draw of 0.4 it begins at -0.4.
    /// </summary>
    float _startIntensity, _passed;

    public Func<float, float> AnimationCurve { get; set; } = t => MathF.Sin(t * MathF.PI);
    public float MaxIntensity { get; set; } = 1;
    public float Duration { get; set; } = 1;
    public float MaxDelay { get; set; } = 1;

    protected override void OnStart()
    {
        _light = Object.Get<PointLight>() ?? throw new InvalidOperationException($"{this} has no light.");
        (_startIntensity, _passed) = (_light.Strength, -MaxDelay * StaticRandom.Shared.NextSingle());
    }

    protected override void OnUpdate()
    {
        _passed += Time.Delta;
        if (_passed < 0)
            return;
        // The remainder carries over, so 1.02 with Duration 1 goes on at 0.02.
        _passed %= Duration;
        _light.Strength = float.Lerp(_startIntensity, MaxIntensity, AnimationCurve(_passed / Duration));
    }
}
