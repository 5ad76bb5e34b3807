/*
 * Checks when scenes are filled and cleaned up, by means of a diary. Setup starts each game in the
 * Inn, and filling a scene starts Stay, which notes the entry, waits and notes the departure once
 * the scene's token is cancelled. The order of these notes shows whether one scene was gone before
 * the next began.
 */
namespace Engine.Tests;

public class SceneListTests
{
    readonly List<string> _diary = [];

    GameSetup Setup => new()
    {
        Scenes = new Dictionary<string, Action<Scene>>
        {
            ["Inn"] = inn => Stay(inn).Drop(),
            ["Cellar"] = cellar => Stay(cellar).Drop(),
            ["Ruin"] = _ => throw new InvalidOperationException("the roof fell in"),
        },
        Start = [game => game.Scenes.Load("Inn")],
    };

    [Fact]
    public void The_old_scene_has_cleaned_up_before_the_new_one_is_filled()
    {
        // The block ends the game before the diary is compared, since "leave Cellar" is written
        // only then.
        using (HeadlessGame game = Game.Headless(Setup))
        {
            SceneObject music = game.Scenes.Persistent.Child("Music");
            game.RunFrame();

            game.Scenes.Load("Cellar");
            // Stands before "leave Inn" in the diary, which shows that Load does nothing to the
            // old scene until a frame runs.
            _diary.Add("asked");
            game.RunFrame();

            Assert.False(music.IsDestroyed);
        }

        Assert.Equal(["enter Inn", "asked", "leave Inn", "enter Cellar", "leave Cellar"], _diary);
    }

    [Fact]
    public void An_added_scene_leaves_the_others_alone()
    {
        using HeadlessGame game = Game.Headless(Setup);

        Scene cellar = game.RunUntilDone(game.Scenes.LoadAdded("Cellar"));

        Assert.Same(cellar, game.Scenes.Current);
        // No "leave Inn" here: the first scene lives on beside the added one.
        Assert.Equal(["enter Inn", "enter Cellar"], _diary);
    }

    [Fact]
    public void The_loading_picture_has_been_drawn_before_a_slow_scene_is_filled()
    {
        using HeadlessGame game = Game.Headless(Setup);
        Display display = game.State<Display>();

        Task loading = game.Scenes.LoadBehindPicture("Cellar");
        game.RunFrame();
        Assert.True(display.IsLoading);
        Assert.DoesNotContain("enter Cellar", _diary);

        game.RunUntilDone(loading);
        Assert.False(display.IsLoading);
        Assert.Contains("enter Cellar", _diary);
    }

    [Fact]
    public void A_scene_that_fails_is_logged_and_fails_whoever_waits_for_it()
    {
        using HeadlessGame game = Game.Headless(Setup);
        Task<Scene> loading = game.Scenes.Load("Ruin");

        // The failure shows up twice, as a logged error that RunFrame throws and as the fault of
        // the task.
        Assert.Contains("the roof fell in", Assert.Throws<LoggedErrorException>(game.RunFrame).Message);
        Assert.True(loading.IsFaulted);
    }

    [Fact]
    public void An_unknown_name_is_refused_in_the_call()
    {
        using HeadlessGame game = Game.Headless(Setup);

        // Typed as Action so that just an exception from the call itself counts, not one kept in
        // the returned task.
        Action load = () => game.Scenes.Load("Attic");

        Assert.Throws<ArgumentException>(load);
    }

    async Task Stay(Scene scene)
    {
        _diary.Add($"enter {scene.Name}");
        try
        {
            // The condition is never met, so only the token can end the wait, by an exception that
            // passes through the finally block.
            await Frame.Until(() => false, scene.Token);
        }
        finally
        {
            _diary.Add($"leave {scene.Name}");
        }
    }
}
