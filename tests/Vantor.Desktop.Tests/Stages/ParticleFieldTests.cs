/*
 * Puts particle views into a headless game and steps a ParticleField by hand to see how many
 * particles live. Step moves time on before it lets the source emit, so new particles are not aged
 * in the step that makes them. The field keeps its particles apart from the source, which a test
 * may destroy in between.
 */
using System.Reflection;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Tests.Stages;

public sealed class ParticleFieldTests : IDisposable
{
    /// <summary>
    /// Scaling by 0.1 brings x from -10 to 10 into the view, so dust at x = 100 is out of sight.
    /// </summary>
    static readonly Frustum AroundTheOrigin = new(Matrix4x4.CreateScale(0.1f));

    readonly HeadlessGame _game = Game.Headless();
    readonly ParticleField _field = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_style_that_the_engine_names_has_a_manner() => Assert.Equal(
        typeof(ParticleStyles).GetFields(BindingFlags.Public | BindingFlags.Static).Select(style => (string?)style.GetValue(null)).Order(),
        ParticleManner.OfStyle.Keys.Order());

    [Fact]
    public void A_burst_comes_once_and_outlives_its_source()
    {
        ParticleView sparks = Source(ParticleStyles.Sparks, at: default);
        // Without density nothing but the burst is emitted.
        sparks.Density = 0;
        sparks.Burst(12);

        Step(sparks);
        // A second step would make 24 if the burst were repeated.
        Step(sparks);
        sparks.Object.DestroyNow();
        _field.Advance(0.1f);
        Assert.Equal(12, _field.All.Length);

        _field.Advance(1);
        Assert.Equal(0, _field.All.Length);
    }

    [Fact]
    public void Dust_waits_for_the_view_and_then_fills_the_air_at_once()
    {
        ParticleView dust = Source(ParticleStyles.Dust, at: new(100, 0, 0));
        Step(dust);
        Assert.Equal(0, _field.All.Length);

        dust.Position = default;
        Step(dust);
        // One step of 0.02 seconds must already yield about 40, not let the air fill slowly.
        Assert.InRange(_field.All.Length, 35, 45);
    }

    ParticleView Source(string style, Vector3 at) => _game.Scenes.Current.Child(style, at).Add<ParticleView>(view => view.Style = style);

    void Step(ParticleView source)
    {
        _field.Advance(0.02f);
        _field.Emit(source, AroundTheOrigin, share: 1);
    }
}
