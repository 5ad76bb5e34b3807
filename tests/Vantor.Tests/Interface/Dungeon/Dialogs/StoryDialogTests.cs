/*
 * Puts the story, skill check, exit portal, altar and found-pet dialogs on screen and answers them
 * as a player would. Opening a dialog starts a task that stays unfinished until a key or click
 * answers it, so a test keeps that task, advances game time itself and then checks the result.
 * Tell and AskWithSkills do the opening for stories and return the dialog with its pending answer.
 * Most waits are tied to the typewriter, since answers become clickable only after the words are
 * out.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;
using Vantor.Prototypes.Avatars;
using static Vantor.Interface.Dungeon.Dialogs.SkillCheckEntry;

namespace Vantor.Tests.Interface.Dungeon.Dialogs;

public sealed class StoryDialogTests : DialogTest
{
    static StoryRecord Portal => StoryRecord.FromCSV("Portal");

    [Fact]
    public void Every_story_fits_its_dialog_at_full_size_and_can_be_left_with_escape()
    {
        foreach (StoryRecord story in StoryRecord.FromCSV())
        {
            // The chain yields the first difficulty that is set, so a single one of the three is
            // enough to send the story to the skill check dialog.
            bool hasSkills = (story.LockpickDifficulty ?? story.ForceDoorDifficulty ?? story.ToxicologyDifficulty) is not null;
            (Component dialog, Task answer) = hasSkills ? AskWithSkills(story) : Tell(story);
            Game.RunFrame();
            // In the plain popup this Escape only ends the typing, and the one at the end of the
            // loop gives the answer. The skill dialog opens with its typewriter off and has
            // nothing to hurry.
            if (!hasSkills)
                Game.Strike(Key.Escape);
            Game.Run(seconds: 0.6f);

            // The typewriter's parent serves as the window that has to hold the text. The inset of
            // -1 leaves one unit of tolerance for labels that touch the edge.
            Box window = ((Element)dialog.Object.Find<Typewriter>()!.Object.Parent!).BoxOnScreen.Inside(-1);
            Assert.All(dialog.Object.FindAll<Label>().Where(label => label.Text != "" && label.Parent is not KeyCap), label =>
            {
                // A label that was shrunk to fit has a laid-out letter size below its style's, so
                // exact equality proves that the text fits as designed.
                Assert.True(label.Layout.LetterSize == label.Style.Size, $"{story.Name} has to shrink: {label.Text}");
                Assert.True(window.Contains(label.BoxOnScreen.Corner) && window.Contains(label.BoxOnScreen.End), $"{story.Name} spills.");
            });
            Assert.All(dialog.Object.FindAll<PushButton>(), button => Assert.True(button.Text != "", $"{story.Name} has a button without words."));
            Game.Strike(Key.Escape);
            Game.RunUntilDone(answer);
            // The loop stays in one scene, so each dialog has to go before the next story opens,
            // or searches and key strokes could meet the old one.
            dialog.Object.DestroyNow();
        }
    }

    [Theory]
    [InlineData(StoryType.Choice, true, true)]
    [InlineData(StoryType.Positive, true, false)]
    [InlineData(StoryType.QuestStart, true, false)]
    [InlineData(StoryType.QuestEnd, false, true)]
    [InlineData(StoryType.PetCheck, false, true)]
    public void The_answers_of_its_type_come_after_the_words(StoryType type, bool hasYes, bool hasNo)
    {
        Task<StoryEncounter.Result> answer = Open(StoryPopup.Template).OnResultAsync(Portal with { Type = type }, Token);
        Game.Run(seconds: 0.5f);
        // Half a second is too short for the words of this story, so neither answer may be offered
        // yet.
        Assert.False(CanClick("Positive") || CanClick("Negative"));

        // The first Enter completes the words and must not count as an answer, which is why the
        // task is checked to be still open below.
        Game.Strike(Key.Enter);
        Game.Run(seconds: 0.5f);
        Assert.Equal((hasYes, hasNo, false), (CanClick("Positive"), CanClick("Negative"), answer.IsCompleted));

        Game.Strike(Key.Enter);
        // The second Enter prefers yes: Choice offers both answers and gives Positive, while
        // QuestEnd and PetCheck have only no and give Negative.
        Assert.Equal(hasYes ? StoryEncounter.Result.Positive : StoryEncounter.Result.Negative, Game.RunUntilDone(answer));
    }

    [Fact]
    public void A_missing_picture_fails_by_name_and_a_bad_colour_is_only_logged()
    {
        Assert.Equal("Story Portal has no background (void)", ErrorOf(Portal with { IllustrationSpriteName = "void" }));
        Assert.Equal("Story Portal has no foreground (nobody_Prefab)", ErrorOf(Portal with { ForegroundPrefabName = "nobody" }));

        // The expected error has to be named before the story is told. The bad colour must not
        // stop the dialog, which can still be answered.
        Game.Tolerated = ["Failed to parse banner color: mauve?"];
        Task answer = Tell(Portal with { BannerColor = "mauve?" }).Answer;
        ClickWhenReady("Positive");
        Game.RunUntilDone(answer);
        Assert.Contains(Logged, entry => entry.Level is LogLevel.Error);

        // No frame runs between showing and reading, so the failure has to be there at once. A
        // task wraps its exception in an AggregateException, hence the step to the inner one.
        string? ErrorOf(StoryRecord story) =>
            StoryPopup.Template.ShowAsync(dialog => dialog.OnResultAsync(story, Token)).Exception?.InnerException?.Message;
    }

    [Theory]
    [InlineData(0, "Negative")]
    [InlineData(35, "Positive")]
    public void The_portal_shows_only_what_was_found(int coins, string button)
    {
        var stats = new DungeonAttemptStats();
        stats.AddCoins(coins);
        // A required amount above zero guarantees a task row whose icon can be compared with the
        // item of the quest.
        QuestRecord quest = QuestCollection.FromCSV().First(quest => quest.RequiredAmount > 0);

        Task<bool> leaves = Open(DungeonExitPortalPopup.Template).OpenAsync(stats, quest, Token);
        Game.Run(seconds: 2);

        // With 0 coins the whole loot element is absent, and with 35 the coin pill reads 35. No
        // items are added in either case, so their pill must be missing both times.
        Assert.Equal((coins > 0, coins > 0 ? "35" : null, null), (Shown<Element>("Loot") != null, Shown<Pill>("Coins")?.Text, Shown<Pill>("Items")));
        Assert.Equal(DungeonItemRecord.GetItem(quest.RequiredItem).LoadSprite(), Shown<TaskRow>("Task")!.Icon.Image);
        ClickWhenReady(button);
        Assert.Equal(button == "Positive", Game.RunUntilDone(leaves));
    }

    [Fact]
    public void The_portal_types_its_words_in_later_runs_too()
    {
        Hero.AddQuestToLog(SpecialQuest, allowDifficulties: false);
        // Entering twice makes the second visit a later run of the same quest, in which the portal
        // must still type its words instead of showing them at once.
        Hero.EnterDungeon(SpecialQuest);
        Hero.EnterDungeon(SpecialQuest);

        Open(DungeonExitPortalPopup.Template).OpenAsync(new(), SpecialQuest, Token).Drop();
        Game.Run(seconds: 0.5f);
        Assert.False(CanClick("Negative"));

        Game.Strike(Key.Space);
        Game.RunUntil(() => CanClick("Negative"), atMost: 0.5f);
    }

    [Theory]
    [InlineData("Left blessing", AltarPopup.Result.LeftBlessing)]
    [InlineData("Right blessing", AltarPopup.Result.RightBlessing)]
    [InlineData("Close", AltarPopup.Result.Close)]
    public void The_altar_gives_what_was_clicked(string control, AltarPopup.Result expected)
    {
        Task<AltarPopup.Result> choice = Open(AltarPopup.Template).OpenAsync("Mana", "AttackSpeed", -5, 20, Token);

        ClickWhenReady(control);

        // The same kind of number is written differently by stat: -5 is a flat amount for Mana, 20
        // becomes +20% for attack speed. Only the end is compared, because markup comes before it.
        Assert.Contains(Texts, text => text.EndsWith("> -5 Mana", StringComparison.Ordinal));
        Assert.Contains(Texts, text => text.EndsWith("> +20% Attack speed", StringComparison.Ordinal));
        Assert.Equal(expected, Game.RunUntilDone(choice));
    }

    [Theory]
    [InlineData("Forest", "place_forest")]
    [InlineData(null, "place_crypt")]
    public void A_found_pet_poses_before_the_place_of_its_quest(string? location, string picture)
    {
        // Without a quest there is no location to go by, and the crypt picture is expected.
        QuestRecord? quest = location is null ? null : SpecialQuest with { OverrideLocation = location };
        PetController pet = new TrainingHall(Game.Scenes.Current).AddPet(PetType.Tiger, Vector3.UnitX);

        Task greeting = Open(PetFoundPopup.Template).OpenAsync(quest, StoryRecord.FromCSV("PetFound Tiger"), pet, Token);

        // No frame has run since the dialog opened, so the illustration must be created within the
        // opening call itself.
        Illustration illustration = Game.Scenes.Current.Find<Illustration>()!;
        Assert.Contains(picture, illustration.Scene);
        Assert.NotNull(illustration.Figure.Camera);
        ClickWhenReady("Positive");
        Game.RunUntilDone(greeting);
    }

    (Component Dialog, Task Answer) Tell(StoryRecord story)
    {
        // The task is returned unawaited because the caller has to run the frames in which it can
        // finish.
        StoryPopup dialog = Open(StoryPopup.Template);
        return (dialog, dialog.OnResultAsync(story, Token));
    }

    (Component Dialog, Task Answer) AskWithSkills(StoryRecord story)
    {
        SkillCheckPopup dialog = Open(SkillCheckPopup.Template);
        dialog.Configure(story);
        // A story without a positive text gets two skill entries instead of one, so the layout is
        // also measured with the extra button.
        Config analyse = new(Config.ButtonType.Toxicology, 100, 100, true);
        return (dialog, dialog.OnResultAsync(true, Hero, story.PositiveText == "" ? [analyse, analyse] : [analyse], enableTypewriter: false, Token));
    }
}
