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

        Assert.Equal(isInTheWay, lines.Cross(new Bounds(new(x - 0.4f, 0, z - 0.4f), new(x + 0.4f, 4, z + 0.4f))));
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
