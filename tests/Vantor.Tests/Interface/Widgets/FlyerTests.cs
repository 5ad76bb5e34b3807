using Vantor.Interface.Widgets;

namespace Vantor.Tests.Interface.Widgets;

public sealed class FlyerTests : WidgetTest
{
    readonly ResourceFlyer _flyer;
    readonly Counters _hud;

    public FlyerTests()
    {
        _flyer = Square(Anchor.BottomLeft).Add<ResourceFlyer>();
        _hud = Square(Anchor.TopRight).Add<Counters>();
    }

    static Picture[] Copies => [.. ResourceFlyerCanvas.Instance.Object.FindAll<Picture>()];

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 3)]
    [InlineData(40, 15)]
    public void Copies_land_on_the_counter_even_when_their_screen_has_closed(int count, int flying)
    {
        Task flight = ResourceFlyerCanvas.FlyAsync(_flyer, count);
        _flyer.Object.Destroy();

        Dictionary<Picture, Vector2> lastSeen = [];
        Game.RunUntil(() =>
        {
            Array.ForEach(Copies, copy => lastSeen[copy] = copy.BoxOnScreen.Middle);
            return flight.IsCompletedSuccessfully;
        }, atMost: 1.2f);

        Assert.Equal(flying, lastSeen.Count);
        Assert.All(lastSeen.Values, place => Assert.Equal(0, Vector2.Distance(_hud.CoinIconTarget.BoxOnScreen.Middle, place), tolerance: 0.01));
        Assert.Empty(Copies);
    }

    [Fact]
    public void The_caller_goes_on_after_the_block_and_the_flight_ends_with_the_hud()
    {
        Game.RunUntilDone(ResourceFlyerCanvas.FlyAndBlockAsync(_flyer, 5, delayForSeconds: 0.1f, blockForSeconds: 0.2f), atMost: 0.35f);
        Assert.NotEmpty(Copies);

        _hud.Object.DestroyNow();
        Game.RunFrame();

        Assert.Empty(Copies);
        Assert.True(ResourceFlyerCanvas.FlyAsync(_flyer, 5).IsCompletedSuccessfully);
    }

    sealed class Counters : Component, IResourceCounters
    {
        public Element CoinIconTarget => (Element)Object;
        public Element TrophyIconTarget => throw new InvalidOperationException("Only coins fly here.");
        public Element XpLevelIconTarget => TrophyIconTarget;
    }
}
