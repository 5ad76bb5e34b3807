/*
 * Drives the popups of the dungeon HUD by keys and clicks in a headless game and checks what each
 * one leaves behind: the clock, the reach of the pointer, stored settings, tokens and the scene.
 * The base class builds the HUD first and the constructor then enters a quest, so a test starts
 * inside a run. The inherited Strike and Click let the game run on for 0.6 seconds after the
 * input. Where the exact moment matters, a test calls the game directly instead.
 */
using System.Reflection;
using Tessary.Platform;
using Vantor.App;
using Vantor.Hero.Loot;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Screens.Quests;
using Vantor.Prototypes.Runs;
using Vantor.Switches;

namespace Vantor.Tests.Interface.Dungeon.Hud;

public sealed class HudPopupTests : HudTest
{
    const string Quest = "Quest_Bram_010";

    public HudPopupTests() : base(DungeonUI.DungeonTemplate)
    {
        HandMadeLevel.EnterQuest(Quest);
    }

    /// <summary>
    /// Tells whether a popup has really let go: the clock moves, and the pointer reaches both the
    /// background and a button. Testing only one of them would miss a clock left standing or a
    /// layer left on top.
    /// </summary>
    bool IsPlayable => Time.Delta > 0 && Game.Pointer.CanReach(Hud.Background) && Game.Pointer.CanReach(Hud.MapButton);

    [Theory]
    [InlineData(Key.G, typeof(QuestGoalsPopup))]
    [InlineData(Key.B, typeof(BackpackPopup))]
    [InlineData(Key.Escape, typeof(SettingsPopup))]
    public void A_popup_holds_the_world_until_escape_closes_it(Key key, Type popup)
    {
        Strike(key);
        // The popup's type is known only at run time, so the generic Shows can't be used and each
        // component is tested against the type.
        Assert.Contains(Game.Scenes.Current.FindAll<Component>(), popup.IsInstanceOfType);
        Assert.Equal(0, Time.Delta);
        Assert.False(Game.Pointer.CanReach(Hud.Background));

        Strike(Key.Escape);

        Assert.DoesNotContain(Game.Scenes.Current.FindAll<Component>(), popup.IsInstanceOfType);
        Assert.True(IsPlayable);
    }

    [Fact]
    public void The_settings_hide_the_glow_of_low_health_and_whoever_closes_them_may_walk_on_at_once()
    {
        int steps = 0;
        // Replaces the empty listener of the base class, so that clicks which reach the world can
        // be counted.
        Hud.Background.Pressed = _ => steps++;
        Hud.ScreenEffectOverlay.HealthRelative = 0.1f;
        Strike(Key.Escape);
        Assert.False(Part("Glow").Canvas!.IsVisible);

        // Goes past the Strike helper, whose wait of 0.6 seconds would hide a late release of the
        // pointer: here the click follows the key after only 0.2 seconds.
        Game.Strike(Key.Escape, isHasty: true);
        Game.Run(seconds: 0.2f);
        Game.ClickAt(new(500, 500), isHasty: true);

        Assert.Equal((1, true), (steps, Part("Glow").Canvas!.IsVisible));
    }

    [Fact]
    public void A_popup_that_is_cut_short_gives_the_game_back()
    {
        Strike(Key.Escape);

        // Destroys the popup from outside, so its usual way of closing by key or click isn't
        // taken. The clock and the pointer must come back all the same.
        Game.World.Find<SettingsPopup>()!.Object.Destroy();
        Game.Run(seconds: 0.2f);

        Assert.True(IsPlayable);
        Strike(Key.Escape);
        Assert.True(Shows<SettingsPopup>());
    }

    [Fact]
    public void A_popup_that_fails_is_logged_and_the_buttons_go_on_working()
    {
        // Each call to this platform throws, so opening the settings breaks as soon as they ask it
        // for something.
        Main.Platform = DispatchProxy.Create<ITessaryPlatform, BrokenService>();
        Assert.Throws<LoggedErrorException>(() => Strike(Key.Escape));
        // The exception leaves Strike before its end, so the key is let go by hand. The later
        // Strike needs a fresh press.
        Game.Keyboard.Release(Key.Escape);
        Main.Platform = null;
        Game.Run(seconds: 0.2f);

        Assert.False(Shows<SettingsPopup>());
        Assert.True(IsPlayable);
        Strike(Key.Escape);
        Assert.True(Shows<SettingsPopup>());
    }

    [Theory]
    [InlineData("Goals")]
    [InlineData("Backpack")]
    [InlineData("Settings")]
    public void The_mouse_alone_opens_a_popup_and_a_click_beside_it_closes_it(string button)
    {
        Click(button);
        Assert.True(Shows<Popup>());

        Game.ClickAt(new(5, 500));
        Game.Run(seconds: 0.6f);

        Assert.False(Shows<Popup>());
    }

    [Fact]
    public void Time_goes_on_when_the_scene_ends_under_a_popup()
    {
        Strike(Key.Escape);

        // The popup is still open here, so the change of scene alone has to set the clock going
        // again.
        Game.RunUntilDone(Game.Scenes.Load("City"));
        Game.Run(seconds: 0.1f);

        Assert.True(Time.Delta > 0);
    }

    [Fact]
    public void The_badge_counts_the_loot_that_was_found_since_the_last_look()
    {
        // Three finds show 3. Opening the backpack clears the badge, and one more find then shows
        // 1, not 4.
        Find(3);
        Assert.Equal("3", TextOf(Part("New loot")));

        Strike(Key.B);
        Strike(Key.Escape);
        Assert.False(Part("New loot").IsActive);
        Find(1);

        Assert.Equal("1", TextOf(Part("New loot")));
        Assert.Equal(1, Hero.CurrentDungeonStats.BackpackOpenedCount);

        void Find(int count)
        {
            // The same weapon serves for each item, as only the number of finds matters. The HUD
            // is then told the combined count of the run, not the number of new items, so it must
            // work out the difference itself.
            Hero.AddLootItems(Enumerable.Range(0, count).Select(_ => new LootDropItem(Hero.Weapon!)));
            Hud.UpdateBackpackInfo(Hero.CurrentDungeonStats.CombinedLootCount);
        }
    }

    [Theory]
    [InlineData(2, true, 1)]
    [InlineData(2, false, 2)]
    [InlineData(0, true, 0)]
    public void Escape_costs_one_token_and_is_closed_without_one_or_in_a_fight(int tokens, bool isAllowed, int tokensLeft)
    {
        // The method adds to the balance, so the difference is passed to end at exactly the wanted
        // number: a hero who holds 5 gets -3 to have 2.
        Hero.AddDungeonEscapeTokens(tokens - Hero.DungeonEscapeTokens, "Test");
        Hud.IsDungeonEscapeAllowed = isAllowed;
        using var movement = new CancellationTokenSource();
        // The wait begins before the popup opens and ends only if the escape goes through.
        Task escape = Hud.WhenEscapeButtonInterruptAsync(movement, Hud.Token);
        Strike(Key.Escape);

        // The second click comes 0.06 seconds after the first and must not cost another token: of
        // 2 tokens, 1 is left.
        for (int click = 0; click < 2; click++)
        {
            Game.ClickAt(Part("Escape").MiddleInWindow);
            Game.Run(seconds: 0.06f);
        }
        Game.Run(seconds: 0.5f);

        // A spent token stands for an escape. So 2 to 1 expects a finished task and cancelled
        // movement, while 2 to 2 and 0 to 0 expect neither.
        bool hasEscaped = tokensLeft < tokens;
        Assert.Equal((tokensLeft, hasEscaped, hasEscaped), (Hero.DungeonEscapeTokens, escape.IsCompleted, movement.IsCancellationRequested));
    }

    [Fact]
    public void Abandoning_ends_the_run_and_leads_to_the_town()
    {
        // Abandoning must work even where the escape by token is barred.
        Hud.IsDungeonEscapeAllowed = false;
        Strike(Key.Escape);

        Click("Abandon");

        Assert.Equal("City", Game.Scenes.Current.Name);
        Assert.Null(Hero.CurrentDungeonQuest);
        Assert.True(Time.Delta > 0);
    }

    [Theory]
    [InlineData("Music", Settings.Setting.MusicEnabled)]
    [InlineData("Sounds", Settings.Setting.SoundsEnabled)]
    [InlineData("Save battery", Settings.Setting.BatterySaverEnabled)]
    [InlineData("Show joystick", Settings.Setting.VisualJoystickEnabled)]
    public void A_switch_is_stored_at_once_and_the_popup_stays(string name, Settings.Setting setting)
    {
        bool before = Settings.GetSetting(setting);
        Strike(Key.Escape);

        Click(name);
        Assert.Equal(!before, Settings.GetSetting(setting));
        // Clicking again shows that the popup stayed open, and brings the setting back to what it
        // was before the test.
        Click(name);

        Assert.Equal(before, Settings.GetSetting(setting));
    }

    [Fact]
    public void The_user_id_is_there_only_with_an_account_and_a_click_copies_it()
    {
        ITessaryPlatform platform = Main.Platform!;
        Main.Platform = null;
        Strike(Key.Escape);
        // Part finds hidden elements too, so a missing account shows as an inactive button and not
        // as a failed search.
        Assert.False(Part("User ID").IsActive);
        Strike(Key.Escape);
        // The platform comes back while the popup is closed, so the next opening has to look for
        // the account again.
        Main.Platform = platform;
        Strike(Key.Escape);

        Click("User ID");

        Assert.Equal(platform.Identification.Player.AccountId, Game.State<Display>().TextToCopy);
        Assert.Equal("ID Copied to clipboard!", TextOf(Part("User ID")));
    }

    [Fact]
    public void The_town_has_no_ways_out_and_no_backpack()
    {
        Game.RunUntilDone(Game.Scenes.Load("City"));
        // The scene called City is empty in these tests, so the town's HUD is made by hand. Hud
        // still refers to the one from the constructor, which is why the checks go through Part.
        Game.Scenes.Current.Create(DungeonUI.CityTemplate);
        Game.RunFrame();

        // If this key did open a backpack, Escape would close that instead of opening the
        // settings, and the check for Music would fail.
        Strike(Key.B);
        Strike(Key.Escape);

        Assert.True(Part("Music").IsActiveInWorld);
        Assert.False(Part("Escape").IsActiveInWorld || Part("Abandon").IsActiveInWorld);
    }

    /// <summary>
    /// A proxy whose every call fails. DispatchProxy derives a class from it at run time, so it
    /// can't be sealed or abstract.
    /// </summary>
    public class BrokenService : DispatchProxy
    {
        protected override object Invoke(MethodInfo? targetMethod, object?[]? args) => throw new InvalidOperationException("The service is broken.");
    }
}
