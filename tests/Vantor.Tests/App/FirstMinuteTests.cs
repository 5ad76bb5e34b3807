/*
 * Starts the whole game on a temporary save folder and follows a player through the intro, the
 * choice of a hero and the arrival in town, and through what later starts make of the save. Start
 * opens a game on the folder and runs it until an expected scene is reached. Most tests close that
 * game and start another, so that the second knows only what is on the disk. ReadIntro turns the
 * pages, and TownVisit wraps a game whose player walks about the town.
 */
using Vantor.App;
using Vantor.App.AvatarSelection;
using Vantor.App.Intro;
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;
using Vantor.Interface.Popups;
using Vantor.Prototypes;
using Vantor.Tests.Gameplay.Town;

namespace Vantor.Tests.App;

/// <summary>The real game from its very first start, with a save on the disk.</summary>
public sealed class FirstMinuteTests : IDisposable
{
    readonly TemporaryFolder _data = new();

    static CharacterData Hero => PlayerState.CharacterData;

    public void Dispose() => _data.Dispose();

    [Fact]
    public void A_new_player_reaches_his_first_quest_and_finds_it_again_at_the_next_start()
    {
        // The block closes the first game before the second starts, so whatever is found again has
        // come from the disk.
        using (var town = new TownVisit(Start(IntroScene.SceneName)))
        {
            ReadIntro(town.Game);
            town.Game.Click("Body 1");
            town.Game.Strike(Key.Digit4);
            town.Game.Run(seconds: 0.5f);
            town.Game.Strike(Key.Enter);
            town.Game.Run(seconds: 0.5f);
            Assert.True(Vector3.Distance(TownPlan.Instance.FirstStart.Position, town.Avatar.Position) < 0.1f);
            // The six lowest bits must all be set; higher ones are left out of the comparison.
            Assert.Equal(0b11_1111, Hero.NewPlayerFunnelStepsDone & 0b11_1111);

            town.Visit(town.Game.World.Find<QuestEncounter>()!);
            town.AnswerAll(Key.Enter);
        }

        using var again = new TownVisit(Start(DungeonMain.TownScene));
        Assert.InRange(Time.Elapsed, 2.5, 3);
        // The avatar number is skin + 2 * body + 4 * clothes. Body 1 and the key 4 make 2 + 4 = 6,
        // with the skin left at 0.
        Assert.Equal((6, "Quest_Bram_010"), (Hero.Avatar, Hero.ActiveQuests.Single().id));
        Assert.True(Vector3.Distance(TownPlan.Instance.Start.Position, again.Avatar.Position) < 0.1f);
    }

    [Fact]
    public void A_press_after_the_confirmation_changes_the_hero_no_more()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Opening(AvatarSelectionMain.SceneName));
        game.Run(seconds: 1);

        game.Keyboard.Press(Key.Enter, isSure: true);
        game.RunFrame();
        // Comes one frame after the confirmation, while the town is still to open. Had it counted,
        // the avatar would not have stayed 0.
        game.Keyboard.Press(Key.Digit4, isSure: true);
        game.Run(seconds: 3);

        Assert.Equal((DungeonMain.TownScene, 0), (game.Scenes.Current.Name, Hero.Avatar));
    }

    [Fact]
    public void Who_quits_before_confirming_has_chosen_nobody()
    {
        using (HeadlessGame game = Start(IntroScene.SceneName))
        {
            ReadIntro(game);
            game.Click("Skin 1");
            game.Strike(Key.Space);
            // The game loses its focus and is then closed, and neither may store a choice that was
            // not confirmed.
            game.HasFocus = false;
            game.Run(seconds: 1);
        }

        using HeadlessGame again = Start(IntroScene.SceneName);
        Assert.False(Hero.IsAvatarSelected);
    }

    [Fact]
    public void A_key_that_is_held_turns_no_page_and_a_chosen_hero_is_not_asked_again()
    {
        using HeadlessGame game = Start(IntroScene.SceneName);
        // Chosen behind the intro's back, so that its last page must lead to the town and not to
        // the selection.
        Hero.SelectAvatar(3);

        game.Keyboard.Press(Key.Space, isSure: true);
        game.Run(seconds: 5);
        // Five seconds with the key down leave the first page standing; only a new press may turn
        // it.
        Assert.Equal("Page 1", game.World.Find<IntroPage>()!.Object.Name);

        game.Keyboard.Release(Key.Space);
        ReadIntro(game);
        Assert.Equal(DungeonMain.TownScene, game.Scenes.Current.Name);
    }

    [Fact]
    public void The_hero_in_town_looks_like_the_one_who_was_chosen()
    {
        // Two skins, two bodies and two sets of clothes make eight heroes. The number is taken
        // apart below: 6 becomes Skin 0, Body 1, Clothes 1.
        for (int avatar = 0; avatar < 8; avatar++)
        {
            using var town = new TownVisit(Game.Headless(TestScenes.Opening(AvatarSelectionMain.SceneName)));
            town.Game.Run(seconds: 0.4f);
            foreach (string option in new[] { $"Skin {avatar % 2}", $"Body {avatar / 2 % 2}", $"Clothes {avatar / 4}" })
                town.Game.Click(option);
            ModelView chosen = Assert.Single(town.Game.World.FindAll<ModelView>(), view => view.Model == "hero");
            // Copied before the confirmation, to be compared with the hero who walks in town.
            string[] parts = [.. chosen.Parts!];

            town.Game.Click("Confirm");
            town.Game.Run(seconds: 0.2f);

            Assert.Equal(avatar, Hero.Avatar);
            // Ties each part of the number to what is seen. Avatar 5 has a tinted head, as it is
            // odd, has hair, as 5 / 2 % 2 is 0, and lacks the knight's outfit, as it isn't below
            // 4.
            Assert.Equal((avatar % 2 == 0, avatar / 2 % 2 == 0, avatar < 4),
                (chosen.TintOf["Head"] == Colour.White, parts.Contains("Hair"), parts.Contains("Outfit_Knight")));
            ModelView walking = town.Avatar.Object.FindAll<ModelView>().Single(view => view.Model == "hero");
            Assert.Equal(parts, walking.Parts);
            Assert.Equal(chosen.TintOf["Head"], walking.TintOf["Head"]);
        }
    }

    [Fact]
    public void The_town_tells_once_of_a_damaged_save()
    {
        using (HeadlessGame game = Start(IntroScene.SceneName))
        {
            new SampleHero().Apply();
            // Several saves, so that an earlier one is there to fall back on once the file itself
            // is torn.
            PlayerState.SaveState();
            PlayerState.SaveState();
            Hero.AddCoins(1, "Test");
            PlayerState.SaveState();
        }
        _data.Write("preferences.json", "{ torn");

        // The damaged file shows up in the log, so that entry has to be allowed beforehand.
        using var town = new TownVisit(Start(DungeonMain.TownScene, tolerated: "preferences.json"));

        town.Game.RunUntil(town.Shows<NoticePopup>);
        town.AnswerAll(Key.Escape);
        // Coming home a second time must not bring the notice back.
        town.ComeHome();
        Assert.False(town.Shows<NoticePopup>());
    }

    [Fact]
    public void Who_has_lost_his_hero_is_told_before_the_intro_even_if_he_closed_the_game_while_it_loaded()
    {
        // Nothing was saved before, so there is no backup and the hero is really lost.
        _data.Write("preferences.json", "{ torn");
        // Closed as soon as the first scene is there. The player has seen no notice yet, so the
        // next start still owes it to him.
        Start(StartMain.SceneName).Dispose();

        using (HeadlessGame game = Start(MenuMain.SceneName))
        {
            game.Run(seconds: 1);
            game.Click("Understood");
            game.RunUntil(() => game.Scenes.Current.Name == IntroScene.SceneName);
        }

        // Nobody clicks in this start, so it reaches the intro only if the notice stays away.
        Start(IntroScene.SceneName).Dispose();
    }

    [Fact]
    public void A_run_in_which_the_game_was_closed_is_lost_without_a_word()
    {
        using (HeadlessGame game = Start(IntroScene.SceneName))
        {
            new SampleHero { Trophies = 21, QuestSlots = 1 }.Apply();
            // Saved inside the dungeon and closed there, so the next start finds a run that never
            // ended.
            Hero.EnterDungeon(QuestCollection.GetQuest<QuestRecord>(Hero.ActiveQuests[0].id));
            PlayerState.SaveState();
        }

        using var town = new TownVisit(Start(DungeonMain.TownScene));

        town.Game.Run(seconds: 3);
        // The lost run costs one trophy, 21 to 20, and no popup mentions it.
        Assert.Equal((20, false), (Hero.Trophies, town.Shows<NoticePopup>()));
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Escape)]
    public void The_intro_turns_its_pages_for_the_mouse_and_for_escape(Key? key)
    {
        using HeadlessGame game = Start(IntroScene.SceneName);

        // A null from the theory is passed on as null and means clicks; the default of Space
        // applies only when the argument is left out.
        ReadIntro(game, key);

        Assert.Equal(AvatarSelectionMain.SceneName, game.Scenes.Current.Name);
    }

    /// <param name="key">Null clicks.</param>
    static void ReadIntro(HeadlessGame game, Key? key = Key.Space)
    {
        for (int presses = 0; game.Scenes.Current.Name == IntroScene.SceneName; presses++)
        {
            // Ends a loop that would otherwise spin for ever if a page refused to turn.
            Assert.True(presses <= 2 * IntroScene.MostPages, "A page takes more than one press to write and one to turn.");
            game.Run(seconds: 0.1f);
            if (key is { } stroke)
                game.Strike(stroke);
            else
                game.ClickAt(new(5, 5));
            game.Run(seconds: 0.4f);
        }
    }

    /// <summary>
    /// Opens a game on the shared folder, so an earlier one must be disposed first. The extra frame
    /// lets the expected scene take its first step, and the caller owns the game. Log texts in
    /// tolerated are those the test expects.
    /// </summary>
    HeadlessGame Start(string expectedScene, params string[] tolerated)
    {
        HeadlessGame game = Game.Headless(VantorGame.Setup with { DataFolder = _data.Path });
        game.Tolerated = tolerated;
        game.RunUntil(() => game.Scenes.Current.Name == expectedScene);
        game.RunFrame();
        return game;
    }
}
