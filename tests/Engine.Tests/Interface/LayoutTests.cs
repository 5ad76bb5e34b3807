namespace Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_row_shares_out_what_is_left_and_closes_the_gap_of_a_hidden_child()
    {
        Panel plain = Block(100, 20), single = new() { Grow = 1 }, triple = new() { Grow = 3, Anchor = Anchor.Fill };
        _game.Show(new Row { Width = 540, Height = 60, Padding = 10, Spacing = 10, Children = { plain, single, triple } });
        Assert.Equal(new Box(new(10, 20), new(100, 20)), plain.Place);
        Assert.Equal(new Box(new(230, 10), new(300, 40)), triple.Place);

        plain.IsActive = false;
        _game.RunFrame();

        Assert.Equal((10, 127.5f), (single.Place.Corner.X, single.Size.X));
    }

    [Fact]
    public void A_change_deep_inside_resizes_all_holders()
    {
        var label = new Label { Text = "One" };
        Panel outer = _game.Show(new Panel { Padding = 5, Children = { new Column { Width = 200, Children = { label } } } });
        float line = label.Size.Y;

        label.Text = "Far too many words for a single line";
        _game.RunFrame();

        Assert.Equal(new(210, (3 * line) + 10), outer.Size);
    }

    [Fact]
    public void A_grid_takes_its_cells_from_the_largest_child()
    {
        Panel last = Block(10, 10);
        Grid grid = _game.Show(new Grid { Columns = 2, Spacing = 4, Children = { Block(50, 10), Block(10, 30), last } });

        Assert.Equal((new Vector2(104, 64), new Vector2(0, 34)), (grid.Size, last.Place.Corner));
    }

    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(2560, 1080, 2560, 1080)]
    [InlineData(960, 720, 1920, 1440)]
    public void Corners_stay_in_the_corners_of_any_window(float width, float height, float unitsAcross, float unitsDown)
    {
        _game.WindowSize = new(width, height);
        Panel corner = _game.Show(new Panel { Width = 40, Height = 40, Anchor = Anchor.BottomRight });

        Assert.Equal(0, Vector2.Distance(new(unitsAcross, unitsDown), corner.BoxOnScreen.End), tolerance: 0.01);
    }

    [Fact]
    public void A_canvas_inside_another_fills_the_window_and_takes_no_room_there()
    {
        var inner = new Panel { Children = { Block(500, 500) } };
        inner.Add<Canvas>();
        Panel holder = _game.Show(new Panel { Anchor = Anchor.Centre, Children = { Block(10, 10), inner } });

        Assert.Equal(new(10, 10), holder.Size);
        Assert.Equal(new Box(Vector2.Zero, new(1920, 1080)), inner.BoxOnScreen);
    }

    [Fact]
    public void An_element_can_be_centred_on_a_point_through_a_scaled_holder()
    {
        Panel dot = Block(20, 20);
        _game.WindowSize = new(960, 540);
        _game.Show(new Panel { Width = 400, Height = 400, Anchor = Anchor.Centre, Scale = new(2), Children = { dot } });

        dot.CentreOn(new(300, 700));

        Assert.Equal(new(300, 700), dot.BoxOnScreen.Middle);
    }

    [Fact]
    public void A_scroll_reveals_an_element_and_never_passes_its_end()
    {
        Panel first = Block(50, 100), middle = Block(50, 100);
        Scroll scroll = _game.Show(new Scroll { Height = 150, Children = { new Column { Children = { first, middle, Block(50, 300) } } } });

        scroll.Reveal(middle);
        Assert.Equal(50, scroll.Offset);
        scroll.Offset = 9999;
        _game.RunFrame();
        Assert.Equal(350, scroll.Offset);
        scroll.Reveal(first);
        Assert.Equal(0, scroll.Offset);
    }

    [Fact]
    public void A_sign_stands_on_its_place_in_the_world_and_hides_behind_the_camera()
    {
        Camera camera = _game.Scenes.Current.Child("Camera").Add<Camera>();
        SceneObject post = _game.Scenes.Current.Child("Post", at: new(1, 0, 10));
        Panel sign = Block(100, 40);
        Canvas canvas = sign.Add<Canvas>(canvas => canvas.IsInWorld = true);
        post.Children.Add(sign);
        _game.RunFrame();
        Assert.Equal(0, Vector2.Distance(camera.ToWindow(post.Position)!.Value, sign.BoxOnScreen.At(new(0.5f, 1))), tolerance: 0.01);

        post.Position = new(0, 0, -10);
        _game.RunFrame();

        Assert.False(canvas.IsShown);
    }

    [Theory]
    [InlineData("panels/window", "panels/window.png")]
    [InlineData("icons/coin.png", "icons/coin.png")]
    [InlineData("heart", "icons/heart.png")]
    [InlineData("Items/Bow_01_Rare", "icons/bow.png")]
    [InlineData("nothing", null)]
    public void Images_are_found_by_path_and_by_name(string image, string? file) => Assert.Equal(file, ImageIndex.Of(_game.Assets).Find(image));

    static Panel Block(float width, float height) => new() { Width = width, Height = height };
}
