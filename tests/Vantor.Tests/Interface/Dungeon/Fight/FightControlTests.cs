/*
 * Tests the spell book and the pet's skill button alone on a HUD canvas, without a level or a
 * fight around them. Shown creates the control and lets it settle, then a test feeds it mana,
 * mastery levels or cooldown and reads what glows or whether the pending task has completed.
 */
using Vantor.Combat.Masteries;
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Fight;
using Vantor.Interface.Kit;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Dungeon.Fight;

public sealed class FightControlTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, false, "Heal")]
    [InlineData(-1, false, "")]
    [InlineData(99, false, "Heal")]
    [InlineData(99, true, "Lightning Heal")]
    public void A_spell_glows_when_it_has_its_mana_and_its_target(int manaToSpare, bool hasTarget, string glowing)
    {
        SpellBook book = Shown(SpellBook.Template);
        book.EnemyEncounterInRange = hasTarget ? _game.Scenes.Current.Child("Foes").Add<EncounterContainer>() : null;

        // Mana is set relative to the cost of Heal: exactly the cost is enough, one less is not.
        // Lightning stays dark even with 99 to spare until an encounter is in range.
        book.Initialize(HealRecord.MasteryFromCSV(1).ManaCost + manaToSpare, 0, lightningMasteryLevel: 1, healMasteryLevel: 1, 0);

        Assert.Equal(glowing, string.Join(' ', book.Object.FindAll<RoundButton>().Where(spell => spell.IsReady).Select(spell => spell.Name)));
    }

    [Fact]
    public void A_spell_keeps_its_place_and_its_key_and_answers_without_mana()
    {
        SpellBook book = Shown(SpellBook.Template);
        book.Initialize(0, 1, 1, 1, 1);
        _game.RunFrame();
        // Heal is the third button and belongs to Digit3, whichever other spells are known.
        RoundButton heal = book.Object.FindAll<RoundButton>()[2];
        Vector2 place = heal.MiddleInWindow;

        // The other masteries drop to 0 while Heal must neither move up nor change its key. Mana
        // is 0 as well, yet striking its key still completes the task.
        book.Initialize(0, 0, 0, healMasteryLevel: 1, 0);
        Task<SpellMastery> cast = book.WhenSpellAsync(book.Token);
        _game.Strike(Key.Digit1);
        Assert.Equal((false, place), (cast.IsCompleted, heal.MiddleInWindow));

        _game.Strike(Key.Digit3);
        Assert.True(cast is { IsCompletedSuccessfully: true, Result: HealMastery });
    }

    [Fact]
    public void The_pet_answers_only_when_nothing_of_its_cooldown_is_left()
    {
        PetActiveSkillButton button = Shown(PetActiveSkillButton.Template);
        Task tap = button.WhenTapAsync(button.Token);
        // No progress has been set yet, and the button must not answer in that state either.
        _game.Strike(Key.Q);
        // A remainder far too small to see still blocks the tap; only exactly 0 lets it through.
        button.SetProgress(1e-6f);
        _game.Strike(Key.Q);
        Assert.False(tap.IsCompleted);

        button.SetProgress(0);
        _game.Strike(Key.Q);
        Assert.True(tap.IsCompletedSuccessfully);
    }

    [Theory]
    [InlineData(-1, null)]
    [InlineData(0, "0")]
    public void Only_a_skill_with_a_limit_has_a_badge(int usagesLeft, string? text)
    {
        PetActiveSkillButton button = Shown(PetActiveSkillButton.Template);

        // A negative count means no limit and therefore no badge, whereas 0 is a limit that is
        // used up and still shows its badge.
        button.SetUsagesLeft(usagesLeft);

        Assert.Equal(text, button.Object.Find<Badge>()?.Text);
    }

    T Shown<T>(Template<T> template) where T : Component, new()
    {
        T control = _game.Scenes.Current.Put(new Panel().OnCanvas(CanvasOrder.Hud)).Create(template);
        ((Element)control.Object).Anchor = Anchor.Centre;
        // The short run gives the control time to be laid out, so that positions and keys can be
        // relied on when it is returned.
        _game.Run(seconds: 0.3f);
        return control;
    }
}
