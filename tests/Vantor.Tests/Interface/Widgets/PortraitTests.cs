using Vantor.Gameplay.Models;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Tests.Interface.Widgets;

public sealed class PortraitTests : WidgetTest
{
    [Fact]
    public void Each_booth_shows_its_one_character_and_never_takes_the_window()
    {
        CharacterPortraitRenderer first = Booth(), second = Booth();
        Assert.Null(Game.Camera);
        Button former = Square(Anchor.Left), present = Square(Anchor.Right);

        first.InitialiseWithRawImageTarget(former, "tiger");
        Model dragon = first.InitialiseWithRawImageTarget(present, "dragon", new() { AdditionalScale = 2 });
        Model other = second.InitialiseWithRawImageTarget(Square(Anchor.Top), "phoenix");

        Assert.Same(dragon, Assert.Single(first.CharacterContainer.Children));
        Assert.Equal((new Vector3(2), LayerNames.PhotoBooth), (dragon.Scale, dragon.Layer));
        Assert.Null(former.Camera);
        Assert.Null(Game.Camera);
        Assert.False(present.Camera!.ToWindow(other.Position) is { } seen && new Box(default, present.Size).Contains(seen));

        CharacterPortraitRenderer Booth() => Game.Scenes.Current.Create(CharacterPortraitRenderer.Template);
    }

    [Fact]
    public void A_mirror_hangs_below_its_picture_upside_down_and_fades_out()
    {
        var image = new Bitmap(1, 4) { [0, 3] = Theme.Gold, [0, 0] = Theme.Health };
        Picture source = Screen.Put(new Picture { Bitmap = image, Width = 10, Height = 40 });
        source.Add<BlurryMirror>(mirror => mirror.BlurStrength = 0);
        Game.Run(seconds: 0.05f);

        var mirror = (Picture)Assert.Single(source.Children);
        Assert.Equal((40f, Theme.Gold, (byte)0), (mirror.BoxOnScreen.Corner.Y, mirror.Bitmap![0, 0], mirror.Bitmap[0, 3].Alpha));
    }
}
