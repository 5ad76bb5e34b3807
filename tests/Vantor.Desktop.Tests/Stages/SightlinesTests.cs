using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Tests.Stages;

public sealed class SightlinesTests
{
    [Theory]
    [InlineData(0, -1.5f, true)]      // before him
    [InlineData(0.7f, -1.5f, true)]   // before his shoulder
    [InlineData(0, 0, true)]          // he stands in it, as in an arch
    [InlineData(0, 0.9f, false)]      // at his back
    [InlineData(1.5f, -1.5f, false)]  // beside him
    [InlineData(0, -6, false)]        // the camera looks over it
    public void A_pillar_is_in_the_way_only_where_it_hides_the_hero(float x, float z, bool isInTheWay)
    {
        var lines = new Sightlines();
        lines.Add(feet: Vector3.Zero, eye: new(0, 16, -15));

        Assert.Equal(isInTheWay, lines.AreBlockedBy(new Bounds(new(x - 0.4f, 0, z - 0.4f), new(x + 0.4f, 4, z + 0.4f)), Matrix4x4.Identity));
    }

    [Theory]
    [InlineData(0, -0.6f, 2.9f, 0.94f, false)]      // he leans against a hedge, amid its leaves
    [InlineData(-3, -0.6f, 2.9f, 0.94f, false)]     // and its next piece, which is nearer to the camera
    [InlineData(0.6f, -0.6f, 1.18f, 1.06f, false)]  // the tree in the far corner of a glade
    [InlineData(0, 0.6f, 2.9f, 0.94f, true)]        // behind the hedge
    [InlineData(-0.6f, 0.6f, 1.18f, 1.06f, true)]   // behind the tree
    public void What_the_hero_leans_against_is_in_the_way_only_if_he_is_behind_it(float x, float z, float halfWidth, float halfDepth, bool hides)
    {
        var lines = new Sightlines();
        lines.Add(feet: new(x, 0, z), eye: new(9, 16, -12));

        Assert.Equal(hides, lines.AreBlockedBy(new Bounds(new(-halfWidth, 0, -halfDepth), new(halfWidth, 4, halfDepth)), Matrix4x4.Identity));
    }

    [Fact]
    public void A_veil_stays_down_while_somebody_steps_in_and_out_and_lifts_when_he_has_gone()
    {
        var veil = new Veil();
        veil.Advance(isInTheWay: true, seconds: 0.1f);
        Assert.InRange(veil.Opacity, 0.4f, 0.99f);

        veil.Advance(isInTheWay: true, seconds: 0.2f);
        veil.Advance(isInTheWay: false, seconds: 0.2f);
        Assert.InRange(veil.Opacity, 0.1f, 0.3f);

        veil.Advance(isInTheWay: false, seconds: 0.3f);
        Assert.Equal((1, true), (veil.Opacity, veil.IsOver));
    }
}
