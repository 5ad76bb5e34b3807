/*
 * Checks how progress is announced: the level-up popups of hero and pet, the banner for a
 * completed level task, and the gift for an old save. The popup tests await the task that
 * ShowAsync returns, while the banner and the gift are created directly and watched through
 * IsActive and IsDestroyed. Much depends on timing, since the same key may be ignored early and
 * obeyed later.
 */
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Tests.Interface.Screens.Quests;

namespace Vantor.Tests.Interface.Popups;

public sealed class ProgressTests : QuestScreenTest
{
    [Fact]
    public void A_level_up_lists_the_gains_of_the_level_left_and_waits_for_the_player()
    {
        // The expected cards follow from these two records. Mana is a total, so 12 - 10 gives +2,
        // and equal Health gives no card. Mastery, revive and reroll amounts are shown as they
        // stand in the level left, so the weapon mastery of the level reached must not appear.
        var left = new XpLevelRecord(4, 100, Mana: 10, Health: 50, null, SpellMastery: 2, null, ReviveTokens: 1, null, null, 0, SkillRerollTokens: 3);
        XpLevelRecord reached = left with { XpLevel = 5, Mana = 12, WeaponMastery = 9 };
        Task popup = LevelUpPopup.Template.ShowAsync(levelUp => levelUp.OpenAsync(0, reached, 0, left, Caller.Token));
        // A key at the very start must not end the popup, which still shows the old level.
        Game.Strike(Key.Space);
        Assert.Contains("4", Texts);

        Game.Run(seconds: 6);

        Assert.Contains("5", Texts);
        Assert.Equal(["Mana +2", "Spell Mastery +2", "Revive +1", "Reroll +3"], All<RewardCard>().Select(card => $"{card.Name} {card.Text}"));
        Assert.False(popup.IsCompleted);
        Game.Strike(Key.A);
        Game.RunUntilDone(popup);
    }

    [Fact]
    public void A_pet_shows_what_has_changed()
    {
        Pet before = Pet.CreatePet(PetType.Tiger, 4)!, after = Pet.CreatePet(PetType.Tiger, 5)!;
        Task popup = PetLevelUpPopup.Template.ShowAsync(levelUp => levelUp.OpenAsync(after, before, Caller.Token));
        Game.Run(seconds: 4);

        // The expected text is built from both pets, so the test holds whatever the numbers of the
        // pet are.
        Assert.Contains(after.GetActiveLevelUpText(before.Action), Texts);
        Game.ClickAt(new(5, 5));
        Game.RunUntilDone(popup);
    }

    /// <summary>
    /// The banner starts to obey keys somewhere between 0.2 and 0.7 seconds. The button below it
    /// must be clicked once in both cases, so the banner may not swallow the key.
    /// </summary>
    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(0.7f, true)]
    public void After_its_first_moment_a_key_dismisses_the_banner_and_still_does_its_work(float seconds, bool isDismissed)
    {
        int casts = 0;
        Panel hud = Game.Scenes.Current.Put(new Panel().OnCanvas(CanvasOrder.Hud));
        hud.Put(new Button { Key = Key.Digit1, Anchor = Anchor.Fill, Clicked = _ => casts++ });
        LevelBanner banner = hud.Create(Prefabs.Instance.LevelTaskCompleteBanner);
        Game.Run(seconds);

        Game.Strike(Key.Digit1);
        Game.Run(seconds: 1);

        Assert.Equal((1, !isDismissed), (casts, banner.IsActive));
        // A banner that was not dismissed still has to go away by itself.
        Game.RunUntil(() => !banner.IsActive, atMost: 5);
    }

    [Fact]
    public void A_hero_who_keeps_walking_does_not_dismiss_the_banner_by_turning()
    {
        LevelBanner banner = Game.Scenes.Current.Put(new Panel().OnCanvas(CanvasOrder.Hud)).Create(Prefabs.Instance.LevelTaskCompleteBanner);
        // W is held from the start, so the later D counts as steering. Once W is released, the
        // same D dismisses the banner.
        Game.Keyboard.Press(Key.W, isSure: true);
        Game.Run(seconds: 0.7f);

        Game.Strike(Key.D);
        Game.Run(seconds: 1);
        Assert.True(banner.IsActive);

        Game.Keyboard.Release(Key.W);
        Game.Run(seconds: 0.1f);
        Game.Strike(Key.D);
        Game.Run(seconds: 1);
        Assert.False(banner.IsActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_gift_for_an_old_save_waits_for_the_town_and_is_saved(bool usesMouse)
    {
        int tokens = Hero.SkillRerollTokens;
        // Created in the persistent scene, so the gift outlives the loading of the town, and it
        // stays inactive until then.
        SceneObject gift = Game.Scenes.Persistent.Create(Game.Templates[WhatsNewPopup.Path]);
        Game.Run(seconds: 1);
        Assert.False(gift.IsActive);

        Game.Scenes.Load(DungeonMain.TownScene).Drop();
        Game.RunUntil(() => gift.IsActive);
        Game.Run(seconds: 1);
        if (usesMouse)
            Game.Click(gift.Find<PushButton>()!);
        else
            Game.Strike(Key.Escape);
        Game.Run(seconds: 1);

        Assert.True(gift.IsDestroyed);
        // Reading the tokens after a reload proves that the gift was saved and not just added in
        // memory.
        Reload();
        Assert.Equal(tokens + 3, Hero.SkillRerollTokens);
    }
}
