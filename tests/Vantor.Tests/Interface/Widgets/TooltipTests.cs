using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using Vantor.Prototypes;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Tests.Interface.Widgets;

public sealed class TooltipTests : WidgetTest
{
    string[] Visible => [.. Game.World.FindAll<InstructionTooltip>().Where(tooltip => tooltip.IsVisible).Select(tooltip => tooltip.Label.Text)];

    [Fact]
    public void A_click_shows_a_tooltip_and_the_next_press_hides_it()
    {
        Button trigger = Square(Anchor.Centre);
        trigger.Add<TooltipTrigger>(tooltip => tooltip.TextId = "TooltipMasteryLocked");

        Game.Click(trigger);
        Assert.Equal([TextEntryRecord.GetTextForId("TooltipMasteryLocked")], Visible);
        Game.Click(trigger);
        Assert.Single(Visible);
        Game.ClickAt(new(5, 5));
        Assert.Empty(Visible);
    }

    [Fact]
    public void A_resting_pointer_shows_a_tooltip_until_it_leaves()
    {
        Panel trigger = Square(Anchor.Centre).Put(new Panel { Anchor = Anchor.Fill });
        trigger.Add<TextTooltip>(tooltip => tooltip.Words = () => "Hello");
        Game.RunFrame();

        Game.Pointer.MoveTo(trigger.MiddleInWindow);
        Game.Run(seconds: 0.2f);
        Assert.Empty(Visible);
        Game.Run(seconds: 0.5f);
        Assert.Equal(["Hello"], Visible);
        Game.Pointer.MoveTo(new(5, 5));
        Game.Run(seconds: 0.1f);
        Assert.Empty(Visible);
    }

    [Fact]
    public void A_bubble_stays_on_the_screen_while_its_arrow_follows_the_target()
    {
        Button target = Square(Anchor.Left);
        List<bool> told = [];
        InstructionTooltip tooltip = CreateBasicTooltip(target, "Words that make a wide bubble", TooltipDirection.Down, told.Add);
        target.Shift = new(50, 0);
        Game.Run(seconds: 0.3f);

        Assert.Equal(10, Part("Bubble").Corner.X, tolerance: 0.01);
        Assert.Equal(0, Vector2.Distance(target.BoxOnScreen.At(new(0.5f, 0)), Part("Arrow").At(new(0.5f, 1))), tolerance: 0.01);
        target.IsActive = false;
        target.IsActive = true;
        Assert.Equal([false, true], told);

        Box Part(string name) => tooltip.Object.FindAll<Element>().Single(part => part.Name == name).BoxOnScreen;
    }

    [Fact]
    public void The_experience_tooltip_promises_what_is_paid_and_nothing_at_the_last_level()
    {
        new SampleHero { Level = 1 }.Create();
        string first = TooltipTrigger.GetText("TooltipXPBar");
        Assert.Equal((1, null), (XpLevelRecord.GetLevel(1).SpellMastery, XpLevelRecord.GetLevel(1).WeaponMastery));
        Assert.Contains("+1 Spell Mastery", first);
        Assert.DoesNotContain("Combat Mastery", first);

        new SampleHero { Level = XpLevelRecord.LastLevel }.Create();
        Assert.Equal("You have reached the highest level.", TooltipTrigger.GetText("TooltipXPBar"));
    }

    [Fact]
    public void The_tutorial_shows_one_hint_at_a_time_until_its_step_is_done()
    {
        CharacterData hero = new SampleHero { IsNewPlayer = true }.Create();
        hero.ActiveQuests.Clear();
        hero.ActiveQuests.Add(new());
        Mark(Square(Anchor.Left), InstructionTargetId.QuestLog, TooltipDirection.Up);
        Mark(Square(Anchor.Top), InstructionTargetId.Backpack, TooltipDirection.Up);
        Mark(Square(Anchor.Bottom), InstructionTargetId.Fountain, TooltipDirection.Down, applies: () => false);
        Game.Scenes.Current.Add<TutorialTooltipManager>().Setup(hero);
        Expect("StartQuestLog");

        Button start = Square(Anchor.Right);
        Mark(start, InstructionTargetId.QuestStartButton, TooltipDirection.Up);
        Expect("StartQuestButton");
        TutorialTooltipManager.HideAll();
        Assert.Empty(Visible);
        TutorialTooltipManager.Show();
        Expect("StartQuestButton");
        start.IsActive = false;
        Expect("StartQuestLog");

        Backdrop dialog = Game.Scenes.Current.Put(new Backdrop());
        Game.RunFrame();
        Assert.Empty(Visible);
        dialog.DestroyNow();
        Expect("StartQuestLog");

        hero.ActiveQuests[0].taskCompleted = true;
        hero.MarkTutorialStepSeen(TutorialInstructionStep.QuestStart);
        Game.Run(seconds: 0.3f);
        Assert.Empty(Game.World.FindAll<InstructionTooltip>(hiddenToo: true));
        Mark(Square(Anchor.Centre), InstructionTargetId.QuestLog, TooltipDirection.Up);
        Expect("CompleteQuestLog");

        void Expect(string topic)
        {
            Game.RunFrame();
            Assert.Equal([TextEntryRecord.GetTextForId("TutorialInstruction" + topic)], Visible);
        }
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    [InlineData(5, true)]
    [InlineData(6, false)]
    public void Goals_are_pointed_at_only_in_the_fifth_and_sixth_run_and_once_a_challenge_has_moved(int runsWon, bool isDue)
    {
        CharacterData hero = new SampleHero { IsNewPlayer = true, RunsWon = runsWon }.Create();
        TutorialHint hint = TutorialHint.NextFor(InstructionTargetId.QuestGoals, hero)!;
        Assert.False(hint.IsDue(hero, hasChallengeMoved: true), "Between two runs there are no goals to look at.");

        var quest = QuestCollection.GetQuest<QuestRecord>("Quest_Pell_010");
        hero.ActiveQuests.Add(new() { id = quest.Name });
        hero.EnterDungeon(quest);

        Assert.Equal((isDue, false), (hint.IsDue(hero, hasChallengeMoved: true), hint.IsDue(hero, hasChallengeMoved: false)));
    }

    [Theory]
    [InlineData(false, true, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void The_bag_is_pointed_at_after_the_first_reward_while_the_hero_has_no_boots(bool hasBoots, bool hasClaimed, bool isDue)
    {
        CharacterData hero = new SampleHero { IsNewPlayer = true, RunsWon = 1, HasBootsAndRing = hasBoots }.Create();
        if (hasClaimed)
            hero.MarkTutorialStepSeen(TutorialInstructionStep.QuestEnd);

        Assert.Equal(isDue, TutorialHint.NextFor(InstructionTargetId.Inventory, hero)?.IsDue(hero, hasChallengeMoved: false) == true);
    }

    [Fact]
    public void The_badges_of_the_buffs_tell_the_values_with_the_buffs()
    {
        CharacterData hero = new SampleHero().Create();
        var plain = hero.GetCombatSpec(isPetAlive: true);

        (hero.CurrentDungeonStats.DamageBuff, hero.CurrentDungeonStats.AttackSpeedBuff) = (5, 100);

        Assert.Contains($"{plain.MinDamage + 5}-{plain.MaxDamage + 5}", TooltipTrigger.GetText("TooltipDamageBuff"));
        Assert.Contains($"{2 / (float)plain.AttackCooldown:F2}", TooltipTrigger.GetText("TooltipAttackSpeedBuff"));
    }

    [Fact]
    public void Every_target_has_a_text()
    {
        CharacterData hero = new SampleHero { IsNewPlayer = true }.Create();

        Assert.All(Enum.GetValues<InstructionTargetId>(),
            id => Assert.NotEmpty(TextEntryRecord.GetTextForId(TutorialHint.NextFor(id, hero)!.TextId)));
    }
}
