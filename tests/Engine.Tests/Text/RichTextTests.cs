/*
 * Checks marked-up text at three levels: the parser alone, a layout of measured letters in a given
 * room, and a label in a running game. Layouts take their font from the headless game. xUnit
 * builds the class anew for each test case, so no case sees another's game.
 */
namespace Engine.Tests;

public sealed class RichTextTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    Font Font => Font.Of(_game.Assets, _game.Font);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A span is written as its text, or a sprite's name in brackets, then its colour, which is
    /// empty where none applies. In the second row #123 doubles to #112233ff, and the surplus third
    /// closing tag vanishes.
    /// </summary>
    [Theory]
    [InlineData("1 < 2 and <i>3</i>", "1 < 2 and <i>3</i>")]
    [InlineData("a<color=#123>b<color=white>c</color>d</color></color>e", "a|b#112233ff|c#ffffffff|d#112233ff|e")]
    [InlineData("x < <color=#10203040>y", "x < |y#10203040")]
    [InlineData("<sprite name=\"Coin\"/>5", "[Coin]#ffffffff|5")]
    [InlineData("<sprite name=\"Poison\" color=#00FF7F>", "[Poison]#00ff7fff")]
    [InlineData("<color=black><sprite name=Stun tint=1>", "[Stun]#000000ff")]
    [InlineData("<color=nonsense>a", "<color=nonsense>a")]
    public void Tags_become_spans(string text, string spans) =>
        Assert.Equal(spans, string.Join('|', RichText.Parse(text).Select(span => $"{(span.IsSprite ? $"[{span.Text}]" : span.Text)}{span.Colour}")));

    [Fact]
    public void A_number_takes_its_sprite_and_full_stop_into_the_next_line()
    {
        // "Heals 14" fits with 1 to spare, so it is the sprite's lack of room that must pull the
        // number down.
        float room = 20 * Font.Measure("Heals 14") + 1;
        var layout = new TextLayout("Heals <color=red>14</color><sprite name=Health>.", Font, size: 20, room, Align.Start, lineHeight: 1);

        Assert.Equal([0, 20, 20, 20], layout.Pieces.Select(piece => piece.Corner.Y));
        // "Heals " has 6 letters and "14" has 2; the sprite counts as one.
        Assert.Equal([0, 6, 8, 9], layout.Pieces.Select(piece => piece.FirstLetter));
        Assert.Equal(0, layout.Pieces[1].Corner.X);
    }

    [Fact]
    public void Each_line_is_centred_by_itself_and_a_last_line_end_adds_no_height()
    {
        var layout = new TextLayout("Wide\nI\n", Font, size: 20, room: 300, Align.Centre, lineHeight: 1);

        Assert.All(layout.Pieces, piece => Assert.Equal(150, piece.Corner.X + (piece.Width / 2), tolerance: 0.01));
        Assert.Equal(40, layout.Size.Y);
    }

    [Fact]
    public void A_label_never_breaks_in_the_width_that_it_asked_for()
    {
        // Fractional margins at many sizes provoke rounding: were the room a hair narrower than
        // the measured width, the last word would drop and its Y exceed 0.
        for (int size = 18; size < 50; size++)
        {
            var label = new Label("Two short words", new(size, Colour.White)) { Margin = 7.3f };
            _game.Show(new Row { Padding = 41.7f, Children = { label } });
            Assert.Equal(0, label.Layout.Pieces[^1].Corner.Y);
        }
    }

    [Fact]
    public void A_label_shrinks_only_while_its_text_is_too_long()
    {
        Label label = _game.Show(new Label { Text = "The Keeper of the Bell", Width = 240, Wraps = false, Shrinks = true });
        Assert.InRange(label.Layout.Size.X, 220, 240);

        label.Text = "Pell";
        _game.RunFrame();

        Assert.Equal(label.Style.Size, label.Layout.LetterSize);
    }
}
