/*
 * Checks how the hero finds, uses and leaves bottles, chests, fountains and altars, and what they
 * do to his health, mana and coins. Many tests get their level from With, which puts one resource
 * straight ahead of him; the others furnish their own. Use walks up and presses the action button,
 * Answer then deals with the popup, and the run's Stats and the scene show the outcome.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Models;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Prototypes;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class ResourceTests
{
    /// <summary>
    /// Given as SkillCheckDifficultyOverride: the hero is expected to pass against 1 and to fail
    /// against 1000.
    /// </summary>
    const int Trivial = 1, Hopeless = 1000;

    /// <summary>
    /// With a range of 2 around it, a thing placed here begins 3 away from the hero's start.
    /// </summary>
    static readonly Vector3 Ahead = new(0, 0, 5);

    [Fact]
    public void A_bottle_is_taken_in_passing_and_only_once()
    {
        using Playthrough run = With("bottle_health", new(Health: 20));
        int health = run.Hero.Health;

        // The click lies 2.5 behind the bottle, so the way leads over it without a stop there.
        run.ClickOn(new(0, 0, 7.5f));
        run.Game.Run(seconds: 3);
        Assert.InRange(run.DistanceTo(new(0, 0, 7.5f)), 0, 0.1f);
        // The way back crosses the place again, and the health below must still have risen by 20
        // and not by 40.
        run.WalkTo(Vector3.Zero);

        Assert.Equal(health + 20, run.Hero.Health);
        Assert.Equal(1, run.Stats.GetSucceededCount(ProgressEvent.HealthPotion));
        Assert.Null(run.The<ResourceEncounter>().Object.Find<ModelView>());
    }

    [Fact]
    public void A_chest_in_the_range_of_a_closed_portal_gets_the_button()
    {
        Vector3 chest = Ahead + new Vector3(2.4f, 0, 0);
        using var run = new Playthrough(
            level =>
            {
                level.PlaceExit(Ahead, "SavePet");
                level.Place(ResourceEncounter.TemplateFor("chest", "Crypt"), chest, range: 2, found => found.FromSpec(new("Chest 1")));
            },
            quest: "Quest_Tamsin_010");

        run.WalkTo(Ahead + new Vector3(0, 0, -2.5f));
        // This spot is 1.43 from the chest and 2.52 from the portal, after an approach from the
        // portal's side. The key must still reach the chest.
        run.WalkTo(chest + new Vector3(-0.3f, 0, -1.4f));
        run.Game.Strike(Key.E);
        run.Game.Run(seconds: 0.5f);

        Assert.True(run.Shows<SkillCheckPopup>());
    }

    [Theory]
    [InlineData("chest", 0.5f)]
    [InlineData("fountain", 0.5f)]
    [InlineData("fountain", 2.35f)]   // its tip
    public void The_hero_walks_up_to_the_front_of_what_was_clicked(string model, float height)
    {
        using Playthrough run = With(model, new("Chest 1"));
        Vector3 sight = run.Game.Camera!.Object.Forward;

        // A raised point covers floor farther back on the screen, so the click has to be taken as
        // meant for the model and not for the floor behind it.
        run.ClickOn(Ahead + (height * Vector3.UnitY));
        run.Game.Run(seconds: 3);

        Assert.InRange(run.DistanceTo(Ahead), 0, 2);
        // Measures along the camera's view: a negative value puts the hero on the camera's side of
        // the thing, where its front is seen.
        Assert.InRange(Vector3.Dot(run.Avatar.Position - Ahead, sight), -2, -0.7f);
    }

    [Fact]
    public void A_click_into_the_fog_is_not_drawn_to_a_chest_that_nobody_has_seen()
    {
        Vector3 hidden = new(15, 0, 10);
        using var run = new Playthrough(level =>
        {
            // The chest lies in a second room behind the wall at x = 12.5, which is entered
            // through the doorway at z = -10.
            level.AddRoom(3, -2, 3, 2);
            level.Stand("Doorway", new(12.5f, 0, -10), turn: 0);
            level.Place(ResourceEncounter.TemplateFor("chest", "Crypt"), hidden, range: 2, found => found.FromSpec(new("Chest 1")));
        });
        Assert.Null(WhatIsThere());

        // This is 4 from the chest, outside its range of 2, so having seen it must be enough.
        run.WalkTo(new(15, 0, 6));
        Assert.NotNull(WhatIsThere());

        // Asks the HUD's background what lies behind the pixel of a point slightly above the
        // chest's floor; null means nothing to click on.
        object? WhatIsThere() => run.Hud.Background.FindBehind!(run.Game.Camera!.ToWindow(hidden + (0.3f * Vector3.UnitY))!.Value);
    }

    [Fact]
    public void A_chest_waits_for_the_button_and_for_a_yes()
    {
        using Playthrough run = With("chest", new("Chest 1", MinCoin: 7, MaxCoin: 7, ContainsLootItem: true));

        run.Use(Ahead);
        // A refusal must leave the chest closed and full, so that the second visit can still open
        // it.
        run.Answer<SkillCheckPopup>(Key.Escape);
        Assert.Equal(0, run.Stats.CoinsCollected);
        run.Use(Ahead);
        run.Answer<SkillCheckPopup>(Key.Enter);
        run.AssertFree();

        // Minimum and maximum are both 7, so the coins cannot come to less; the check leaves room
        // for more.
        Assert.InRange(run.Stats.CoinsCollected, 7, int.MaxValue);
        Assert.Equal(1, run.Stats.GetSucceededCount(ProgressEvent.Chest));
        Assert.Equal("Opened", run.The<ResourceEncounter>().Object.Find<Model>()!.Animator.State);
    }

    [Fact]
    public void A_tiger_gets_its_multiple_of_what_heals_the_hero()
    {
        using var run = new Playthrough(
            level => level.Place(ResourceEncounter.TemplateFor("bottle_health"), Ahead, 1, bottle => bottle.FromSpec(new(Health: 10))),
            prepare: _ => new SampleHero { Pet = PetType.Tiger }.Apply());
        PetController tiger = run.The<PetController>();
        int before = tiger.Health;

        run.WalkTo(Ahead);

        // With a multiple of zero, the next check would pass for a pet that is not healed at all.
        Assert.NotEqual(0, tiger.Pet.HealingEffectPercentage);
        // The value is used as a plain factor despite its name: 2 would turn the bottle's 10 into
        // 20.
        Assert.Equal(before + (10 * tiger.Pet.HealingEffectPercentage), tiger.Health);
    }

    [Fact]
    public void A_fountain_that_takes_health_and_mana_names_only_the_mana()
    {
        using Playthrough run = With("fountain", new("Fountain 1", Health: -7, Mana: -3));
        // Makes sure that there is mana to lose.
        run.Hero.AddMana(10);
        (int health, int mana) = (run.Hero.Health, run.Hero.Mana);

        run.Use(Ahead);
        run.Answer<SkillCheckPopup>(Key.Enter);

        Assert.Equal((health - 7, mana - 3), (run.Hero.Health, run.Hero.Mana));
        // The pattern is anchored at both ends, so a further line for the 7 lost health would fail
        // it. The colour may be any six hex digits.
        Assert.Matches("^Poison!\n<sprite name=\"AddMana\" color=#[0-9A-F]{6}> -3$", run.The<FloatingEffect>().Object.Find<Label>()!.Text);
    }

    [Fact]
    public void A_trap_never_kills()
    {
        using Playthrough run = With("trap_chest", new("Chest 1", Health: -100_000));

        // The loss is far larger than the hero's health, which must stop at 1.
        run.Use(Ahead);
        run.Answer<SkillCheckPopup>(Key.Enter);

        Assert.Equal(1, run.Hero.Health);
    }

    /// <summary>
    /// Negative health makes the thing a trap. The second case fails the analysis and the third has
    /// nothing harmful to find, so both things stay.
    /// </summary>
    [Theory]
    [InlineData("fountain", -10, Trivial, true)]
    [InlineData("fountain", -10, Hopeless, false)]
    [InlineData("fountain", 10, Trivial, false)]
    [InlineData("trap_chest", -10, Trivial, true)]
    public void Only_a_trap_that_was_seen_through_is_gone_when_the_hero_walks_on(string model, int health, int difficulty, bool isGone)
    {
        using Playthrough run = With(model, new("Fountain 1", health, SkillCheckDifficultyOverride: difficulty));
        run.Hero.ToxicologySkillChecksDoneCount = 100;   // past the scripted rolls of a new player
        int before = run.Hero.Health;

        run.Use(Ahead);
        // Waits until the analysis has been counted; leaving with Escape earlier would test a hero
        // who never looked.
        run.PressUntil(Key.Digit1, () => run.Stats.GetUsedCount(ProgressEvent.Analyze) > 0);
        run.Answer<SkillCheckPopup>(Key.Escape);

        Assert.Equal(isGone, run.The<EncounterContainer>().Encounters.Count == 0);
        Assert.Equal(before, run.Hero.Health);
        // A fountain that was seen through is shown with another model, while the chest has no
        // such replacement.
        Assert.Equal(isGone && model == "fountain", run.Game.World.FindAll<ModelView>().Any(view => view.Model == "fountain_poisoned"));
    }

    [Fact]
    public void The_button_and_the_outline_go_when_the_hero_walks_on_or_opens_the_map()
    {
        using Playthrough run = With("chest", new("Chest 1"));
        ModelView chest = run.The<ResourceEncounter>().Object.Find<ModelView>()!;
        // The two are not opposites: a button without an outline, or the reverse, satisfies
        // neither, so both have to change together.
        bool IsOffered() => run.Hud.ActionButton.IsActive && chest.Outline != Colour.Clear;
        bool IsWithdrawn() => !run.Hud.ActionButton.IsActive && chest.Outline == Colour.Clear;

        run.WalkTo(Ahead, IsOffered);
        run.Game.Strike(Key.M);
        run.Game.RunUntil(IsWithdrawn, atMost: 1);
        // Closing the map brings the offer back without a step, as the hero still stands within
        // range.
        run.PressUntil(Key.Escape, IsOffered);
        run.WalkTo(Vector3.Zero);

        Assert.True(IsWithdrawn());
        Assert.Equal(1, run.Stats.MapOpenedCount);
    }

    [Theory]
    [InlineData(Key.G)]
    [InlineData(Key.B)]
    [InlineData(Key.Escape)]
    public void A_dialog_that_is_opened_together_with_a_pause_waits_for_its_end(Key pause)
    {
        using Playthrough run = With("fountain", new("Fountain 1", Health: 10));
        run.WalkTo(Ahead, () => run.Hud.ActionButton.IsActive);
        run.Game.Run(seconds: 1);

        // The pause key is held down while E is struck, so that both fall together.
        run.Game.Keyboard.Press(pause, isSure: true);
        run.Game.Strike(Key.E);
        run.Game.Keyboard.Release(pause);
        run.Game.Run(seconds: 1);
        // Time.Delta is 0 during the pause, so the popup must be missing and the time must stand
        // still.
        Assert.False(run.Shows<SkillCheckPopup>() || Time.Delta > 0);

        // Once time moves again, the dialog that was asked for must open without another E.
        run.PressUntil(Key.Escape, () => Time.Delta > 0);
        run.Game.Run(seconds: 0.5f);
        Assert.True(run.Shows<SkillCheckPopup>());
    }

    [Fact]
    public void An_altar_gives_one_blessing_and_keeps_both_for_whoever_takes_none()
    {
        using var run = new Playthrough(level =>
            level.Place(AltarEncounter.TemplateFor("altar"), Ahead, 2, altar => altar.FromSpec(new(null, "Health", "Damage", 40, 5))));

        run.WalkInto<AltarPopup>(Ahead);
        run.Answer<AltarPopup>(Key.Escape);
        // The hero must be outside the range of 2, or the next walk would not be a new visit.
        Assert.True(run.DistanceTo(Ahead) > 2);
        run.WalkInto<AltarPopup>(Ahead);
        run.Answer<AltarPopup>(Key.Digit2);
        run.AssertFree();

        Assert.Equal((5, 5), (run.Stats.DamageBuff, run.Stats.DamageBuffFromAltars));
        // The record names the two blessings on offer and then the chosen one.
        Assert.Equal([new("Health", "Damage", "Damage")], run.Stats.Altars);
        // Two visits, but the altar counts as seen once.
        Assert.Equal(1, run.Stats.GetSucceededCount(ProgressEvent.AltarSeen));
    }

    /// <summary>
    /// Places one resource with a range of 2 at Ahead, in a level that has otherwise just the first
    /// hall.
    /// </summary>
    static Playthrough With(string model, ResourceEncounterSpec spec) =>
        new(level => level.Place(ResourceEncounter.TemplateFor(model), Ahead, 2, resource => resource.FromSpec(spec)));
}
