/*
 * Checks what a host relies on: focus, long frames, number formats, separate state for each game,
 * and the exit code. The tests play the host themselves by setting HasFocus and handing Frame the
 * seconds that have passed. Games can be nested; the inner one is current until it is disposed,
 * and then the outer one again.
 */
using System.Globalization;

namespace Engine.Tests;

/// <summary>The game as its host sees it.</summary>
public class GameTests
{
    [Fact]
    public void A_visit_to_another_window_is_told_once_costs_the_world_no_time_and_leaves_nothing_held()
    {
        using HeadlessGame game = Game.Headless();
        List<bool> told = [];
        game.FocusChanged += told.Add;
        game.Pointer.Press(isSure: true);
        game.Keyboard.Press(Key.W, isSure: true);

        foreach (bool hasFocus in (bool[])[true, false, false, true])   // the window reports it again and again
        {
            game.HasFocus = hasFocus;
            // Four frames make one real second, but the two without focus leave the world's clock
            // alone, so it shows half of that.
            game.Frame(0.25f);
        }

        Assert.Equal([false, true], told);
        Assert.Equal((0.5, 1.0), (Time.Elapsed, Time.UnscaledElapsed));
        Assert.False(game.Keyboard.IsHeld(Key.W) || game.Pointer.IsDown);
    }

    [Fact]
    public void A_stalled_frame_moves_the_world_only_a_little()
    {
        using HeadlessGame game = Game.Headless();

        // The world's step is capped, so a stall of 45 seconds does not throw everything far ahead
        // in one frame.
        game.Frame(45);

        Assert.InRange(Time.Delta, 0.1f, 0.5f);
    }

    [Theory]
    [InlineData("sv-SE")]   // a decimal comma, and a minus sign of its own
    [InlineData("ar-EG")]
    public void Numbers_are_read_and_written_alike_in_every_country(string country)
    {
        // The culture is set before the game is made, so it is the game that has to replace it for
        // formatting and parsing alike.
        CultureInfo.CurrentCulture = new(country);

        using (Game.Headless())
            Assert.Equal(("-1.5", -1.5), ($"{-1.5}", double.Parse("-1.5")));
    }

    [Fact]
    public void Every_game_has_its_own_state()
    {
        using HeadlessGame outer = Game.Headless();
        // State makes its object on first request and returns the same one later, so the key can
        // be found again once the inner game has come and gone.
        outer.State<List<string>>().Add("key");

        using (Game.Headless())
            Assert.Empty(Game.Current.State<List<string>>());

        Assert.Equal(["key"], Game.Current.State<List<string>>());
    }

    [Theory]
    [InlineData("the rooms overlap, trying again", 0)]
    [InlineData("the hero is missing", 1)]
    public void A_program_fails_on_every_error_that_is_not_tolerated(string error, int exitCode) =>
        Assert.Equal(exitCode, HeadlessGame.Play(new(), game =>
        {
            // An error is tolerated if it contains one of these texts, so the first message ends
            // with code 0 and the other with 1.
            game.Tolerated = ["trying again"];
            Log.Error(error);
        }));
}
