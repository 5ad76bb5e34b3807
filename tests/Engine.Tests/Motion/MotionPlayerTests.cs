namespace Engine.Tests;

public sealed class MotionPlayerTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();
    readonly MotionPlayer _player;
    float _pose = -1;

    public MotionPlayerTests()
    {
        _player = _game.Scenes.Current.Child("Lid").Add<MotionPlayer>();
        _player.Add("Late", new(1, Ease.Linear, Delay: 1), t => _pose = t);
        _player.Add("Restless", new(1, Ease.OutBack, Unscaled: true), t => _pose = t);
        _player.Add("Sudden", 0, t => _pose = t);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_motion_holds_its_first_pose_through_its_delay_and_can_turn_back()
    {
        _player.Play("Late");
        Assert.Equal(0, _pose);
        _game.Run(seconds: 1.5f);
        Assert.Equal(0.5f, _pose, 0.02f);

        _player.Speed = -10;
        _game.Run(seconds: 0.2f);

        Assert.Equal((0, false), (_pose, _player.IsPlaying));
    }

    [Theory]
    [InlineData("Late", 0, true)]
    [InlineData("Restless", 1, false)]
    [InlineData("Sudden", 1, false)]
    public void While_the_world_stands_still_only_unscaled_and_instant_motions_end(string motion, float pose, bool isPlaying)
    {
        Time.Scale = 0;
        _player.WhenShown = motion;
        _player.Object.IsActive = false;
        _player.Object.IsActive = true;

        _game.Run(seconds: 3);

        Assert.Equal((pose, isPlaying), (_pose, _player.IsPlaying));
    }
}
