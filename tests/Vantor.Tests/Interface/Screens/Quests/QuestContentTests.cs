/*
 * Opens the quest popups in a headless game and checks what a player would see: texts that fit,
 * row colours that tell states apart, a hero who walks the right way on the map, and goals sorted
 * by progress. The tests prepare the hero first, through Accept and the progress calls, and only
 * then open a popup. Opening is started without awaiting it, and Game.Run moves time on until
 * there is something to check. A popup opened with Caller.Token hangs on the token source of the
 * base class.
 */
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Quests;
using Vantor.Interface.Widgets;

namespace Vantor.Tests.Interface.Screens.Quests;

public sealed class QuestContentTests : QuestScreenTest
{
    [Fact]
    public void Every_quest_is_on_the_map_and_its_texts_fit_on_every_screen()
    {
        // At a quarter of a second a step, the 8 seconds that Look gives a popup come to 32 steps,
        // which matters because the loop opens six popups for one quest.
        Game.Step = 0.25f;
        List<string> cramped = [];
        foreach (QuestRecord quest in QuestCollection.FromCSV())
        {
            // Without this the quests of earlier rounds would pile up in the log, and their texts
            // would be counted again under the wrong round.
            Hero.ActiveQuests.Clear();
            QuestProgress entry = Accept(quest);
            Hero.EnterDungeon(quest);
            Look(QuestPopup.Template, (popup, token) => popup.OpenAsync(entry, Hero, token), () => Assert.Single(All<QuestPathVisual>()));
            Look(QuestGoalsPopup.Template, (popup, token) => popup.OpenAsync(Hero, "coin", "10/10", token));
            Look(DungeonSummaryPopup.Template, (popup, token) => popup.OpenAsync(Hero, [], [], PlayerState.Items, quest, true, token));
            Look(QuestEndWinPopup.Template,
                (popup, token) => popup.OpenAsync(quest, Hero.GetDifficultyDataForQuest(entry), new(12_345, 9_876, 7, 0), token));
            Look(QuestLog.Template, (log, token) => log.OpenAsync(Hero, null, null, token));
            // The log is looked at a second time with the flag set, because a finished quest gets
            // a row with other texts than an open one.
            entry.taskCompleted = true;
            Look(QuestLog.Template, (log, token) => log.OpenAsync(Hero, null, null, token));
        }
        // Checked after the loop, so a failure lists the cramped texts of all quests at once
        // instead of stopping at the first.
        Assert.Empty(cramped);

        // The popup is destroyed at the end because the search for cramped texts covers the game
        // as a whole: a popup left standing would be reported again under the next template's
        // name. The optional check runs while the popup still stands.
        void Look<T>(Template<T> template, Func<T, CancellationToken, Task> open, Action? check = null) where T : Component, new()
        {
            T popup = Game.Scenes.Current.Create(template);
            open(popup, popup.Token).Drop();
            Game.Run(seconds: 8);
            check?.Invoke();
            cramped.AddRange(Game.CrampedTexts().Select(text => $"{template.Name}: {text}"));
            popup.Object.DestroyNow();
        }
    }

    [Fact]
    public void Open_rows_differ_by_their_light_and_finished_ones_by_their_tint()
    {
        // This entry serves all four looks, even those at Notices[0], so difficulty and rewards
        // stay equal and only quest and state can change the colours.
        QuestProgress entry = Accept(SpecialQuest);
        // One row is configured four times over, so a colour that Configure failed to set again
        // would carry over from the look before.
        QuestMenuItem row = Game.Scenes.Current.Put(new QuestMenuItem());

        var (open, openSpecial) = (Look(Notices[0], QuestDisplayState.Available), Look(SpecialQuest, QuestDisplayState.Available));
        var (done, doneSpecial) = (Look(Notices[0], QuestDisplayState.ReadyToComplete), Look(SpecialQuest, QuestDisplayState.ReadyToComplete));

        Assert.True(open.Tint == openSpecial.Tint && open.Light != openSpecial.Light);
        Assert.True(done.Tint != doneSpecial.Tint && done.Light == doneSpecial.Light);

        (Colour Tint, Colour Light) Look(QuestRecord quest, QuestDisplayState state)
        {
            row.Configure((state, quest), Hero.GetDifficultyDataForQuest(entry), Hero.GetRewardsForQuest(entry), highlight: false, entry);
            return (row.Colour, row.FindAll<Picture>().Single(part => part.Name == "Gradient").Colour);
        }
    }

    [Fact]
    public void The_hero_on_the_map_walks_and_faces_the_way_at_any_frame_rate()
    {
        // The 1.5 seconds below take 360 steps at this rate; a speed worked out per frame instead
        // of per second would miss the range.
        Game.Step = 1f / 240;
        QuestPopup.Template.ShowAsync(popup => popup.OpenAsync(Accept(SpecialQuest), Hero, Caller.Token)).Drop();
        Game.Run(seconds: 1.5f);

        SceneObject stand = Game.World.Find<CharacterPortraitRenderer>()!.CharacterContainer;
        Assert.InRange(stand.Find<Animator>()!.Number("Speed"), 2, 4);
        // An X below -0.7 means that he faces within about 45 degrees of the negative X axis.
        Assert.True(stand.Forward.X < -0.7f, "The crypt lies to the right, which is west in the booth.");
    }

    [Fact]
    public void Goals_list_the_most_advanced_challenge_first_and_pay_nothing()
    {
        Hero.AddTrophies(15, Reason);
        Hero.UpdateTrackers();
        Accept(SpecialQuest);
        Hero.EnterDungeon(SpecialQuest);
        // Ten chests bring this challenge further than the others, which is why it has to be the
        // first row. The trackers are updated beforehand so that one is there to count them.
        for (int chest = 0; chest < 10; chest++)
            Hero.TrackProgress(ProgressEvent.Chest, success: true);
        // With game time standing still, the popup must still open, take the click and finish.
        Time.Scale = 0;

        Task goals = Prefabs.Instance.QuestGoalPopup.ShowAsync(popup => popup.OpenAsync(Hero, null, "4/19", Caller.Token));
        Game.Run(seconds: 0.5f);

        Assert.Equal(ProgressEvent.Chest, All<ProgressChallengeItem>()[0].Tracker!.Challenge);
        Assert.Contains("4/19", Texts);
        Assert.DoesNotContain("Claim", Texts);
        Game.ClickAt(new(5, 5));
        Game.RunUntilDone(goals);
    }

    [Fact]
    public void Without_a_quest_the_goals_end_at_once_but_count_as_seen()
    {
        // No frame is run here: the task has to be complete when ShowAsync returns.
        Assert.True(QuestGoalsPopup.Template.ShowAsync(popup => popup.OpenAsync(Hero, null, null, Caller.Token)).IsCompletedSuccessfully);
        Assert.True(Hero.IsTutorialStepCompleted(TutorialInstructionStep.QuestGoal));
    }
}
