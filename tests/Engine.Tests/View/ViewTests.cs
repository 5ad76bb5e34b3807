/*
 * Checks what reaches the screen: which cameras draw which objects, how trails age, when the
 * loading picture comes and goes, which frame rate is granted, and how a vignette is shaded. Most
 * tests work on the current scene of a headless game and step it by frames or seconds. The drawing
 * test replaces the real brush by one that notes the calls it gets, so that their order can be
 * compared. The frame rate and vignette tests need no scene.
 */
namespace Engine.Tests;

public sealed class ViewTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    Scene Scene => _game.Scenes.Current;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_camera_tells_what_is_active_on_its_layers_and_the_window_comes_last()
    {
        Scene.Child("Window").Add<Camera>();
        Scene.Children.Add(new Picture { Camera = Scene.Child("Booth").Add<Camera>(camera => camera.Layers = [LayerNames.PhotoBooth]) });
        // This camera belongs to an inactive picture, so it must not draw at all, and its name is
        // missing from the notes.
        Scene.Children.Add(new Picture { Camera = Scene.Child("Closed booth").Add<Camera>(), IsActive = false });
        Put("wall", LayerNames.Default);
        Put("chest", LayerNames.Outlines);
        Put("portrait", LayerNames.PhotoBooth);
        Put("hidden", LayerNames.Default).IsEnabled = false;
        Scene.Child("box").Add<BoxView>();
        var brush = new NotingBrush();

        new FrameReader(brush).Draw(_game);

        // The window's camera was made first yet draws last, since a picture has to be ready
        // before the window shows it. Its default layers leave out the photo booth, so "portrait"
        // appears only under "Booth".
        Assert.Equal(["Booth", "portrait", "end", "Window", "wall", "chest", "box", "end"], brush.Notes);

        ModelView Put(string model, string layer)
        {
            // The layer is set on the parent alone, so the test also proves that a child is drawn
            // by the layer of its holder.
            SceneObject holder = Scene.Child("Holder");
            holder.Layer = layer;
            return holder.Child(model).Add<ModelView>(view => view.Model = model);
        }
    }

    [Fact]
    public void A_trail_keeps_the_last_moments_and_runs_out_when_it_stops()
    {
        TrailView trail = Scene.Child("Arrow").Add<TrailView>(trail => trail.Seconds = 0.25f);
        trail.Object.MoveTo(new(0, 0, 20), new(2, Ease.Linear)).Drop();

        _game.Run(seconds: 1);
        // 20 metres in 2 seconds are 10 a second, so 0.25 seconds of trail are 2.5 metres long.
        // The tolerance allows for points being set once a frame.
        Assert.Equal(2.5f, trail.Points[^1].Z - trail.Points[0].Z, 0.2f);

        trail.IsEmitting = false;
        // The arrow still moves, but no points are added, and 0.3 seconds outlast the 0.25 that a
        // point lives.
        _game.Run(seconds: 0.3f);
        Assert.Empty(trail.Points);
    }

    [Fact]
    public void Work_that_blocks_begins_after_a_frame_with_the_loading_picture()
    {
        Display display = _game.State<Display>();

        Task<IDisposable> shown = display.ShowLoading(Scene.Token);
        _game.RunFrame();
        // The task must still be open after this frame: a caller that blocks once it completes
        // would otherwise freeze the game before the picture is seen.
        Assert.True(display.IsLoading && !shown.IsCompleted);

        _game.RunUntilDone(shown).Dispose();
        Assert.False(display.IsLoading);
    }

    [Fact]
    public void A_cancelled_load_takes_its_picture_away()
    {
        Display display = _game.State<Display>();
        SceneObject loader = Scene.Child("Loader");
        // Nobody keeps the result to dispose it, so only the token, cancelled with its object, can
        // remove the picture.
        display.ShowLoading(loader.Token).Drop();

        loader.DestroyNow();
        _game.RunFrame();

        Assert.False(display.IsLoading);
    }

    [Theory]
    [InlineData(Display.DefaultFrameRate, 30)]
    [InlineData(50, 50)]
    [InlineData(144, 60)]
    public void The_frame_rate_is_thrifty_by_default_and_has_a_limit(int asked, int granted) =>
        Assert.Equal(granted, new Display { TargetFrameRate = asked }.FrameRate);

    [Theory]
    [InlineData(QualityTier.Medium, 60)]
    [InlineData(QualityTier.Low, 30)]
    public void At_the_socket_only_software_rendering_stays_thrifty(QualityTier quality, int granted) =>
        Assert.Equal(granted, new Display { TargetFrameRate = Display.DefaultFrameRate, IsPluggedIn = true, Quality = quality }.FrameRate);

    [Fact]
    public void A_vignette_is_clear_in_the_middle_and_reaches_in_less_from_the_sides()
    {
        Bitmap mask = VignetteMask.Draw(xBias: 0.5f, exponent: 2, percent: 0.3f);

        // From the side the shade has ended by 0.16 of the width, while at 0.15 of the height it
        // is still visible.
        Assert.Equal([0, 255, 0], [AlphaAt(0.5f, 0.5f), AlphaAt(0, 0.5f), AlphaAt(0.16f, 0.5f)]);
        Assert.InRange(AlphaAt(0.5f, 0.15f), 55, 75);

        // Row and column are cut to whole numbers before they are combined; the alpha is the last
        // of a pixel's four bytes. Both x and y must stay below 1.
        int AlphaAt(float x, float y) => mask.Pixels[((((int)(y * mask.Height) * mask.Width) + (int)(x * mask.Width)) * 4) + 3];
    }

    sealed class NotingBrush : IBrush
    {
        public List<string> Notes { get; } = [];

        public void Look(Camera camera) => Notes.Add(camera.Object.Name);
        public void Model(ModelView model, IReadOnlyList<Pose> poses) => Notes.Add(model.Model);
        public void EndLook() => Notes.Add("end");
        public void Light(PointLight light) { }
        public void Box(BoxView box) => Notes.Add(box.Object.Name);
        public void Decal(DecalView decal) { }
        public void Line(LineView line) { }
        public void Particles(ParticleView particles) { }
    }
}
