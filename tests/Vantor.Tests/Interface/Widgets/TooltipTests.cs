using Vantor.GameData;
using Vantor.Hero;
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

        new SampleHero { Level = XpLevelRecord.FromCSV().Max(row => row.XpLevel) }.Create();
        Assert.DoesNotContain('\n', TooltipTrigger.GetText("TooltipXPBar").TrimEnd());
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

        hero.ActiveQuests[0].taskCompleted = true;
        hero.MarkTutorialStepSeen(TutorialInstructionStep.QuestStart);
        Game.RunFrame();
        Assert.Empty(Game.World.FindAll<InstructionTooltip>(hiddenToo: true));
        Mark(Square(Anchor.Centre), InstructionTargetId.QuestLog, TooltipDirection.Up);
        Expect("CompleteQuestLog");

        void Expect(string topic)
        {
            Game.RunFrame();
            Assert.Equal([TextEntryRecord.GetTextForId("TutorialInstruction" + topic)], Visible);
        }
    }

    [Fact]
    public void Every_target_has_a_text()
    {
        CharacterData hero = new SampleHero { IsNewPlayer = true }.Create();

        Assert.All(Enum.GetValues<InstructionTargetId>(),
            id => Assert.NotEmpty(TextEntryRecord.GetTextForId(TutorialHint.NextFor(id, hero)!.TextId)));
    }
}
