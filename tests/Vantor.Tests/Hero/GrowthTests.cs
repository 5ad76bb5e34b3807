/*
 * Tests how the hero grows: coins, experience, books, equipment, health and the fighter that
 * results from them. Most tests change the hero through his own methods and then compare several
 * values at once in a tuple. The Add methods for coins, experience and levels return the change
 * that really took place, which can be smaller than the one asked for.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;
using Vantor.Hero.Pets;

namespace Vantor.Tests.Hero;

public sealed class GrowthTests : HeroTest
{
    [Fact]
    public void Counters_stop_at_nothing_and_at_the_top_and_say_what_they_did()
    {
        Hero.AddCoins(30, Reason);
        // Tuples are evaluated from left to right, so the coins are read after the loss.
        Assert.Equal((-30, 0), (Hero.AddCoins(-100, Reason), Hero.Coins));

        Hero.AddCoins(int.MaxValue - 1, Reason);
        Assert.Equal((1, int.MaxValue), (Hero.AddCoins(500, Reason), Hero.Coins));
    }

    [Fact]
    public void All_levels_of_one_reward_cost_as_much_as_the_first_and_pay_the_rows_they_leave()
    {
        int needed = XpLevelRecord.GetLevel(1).XpForLevel, health = Hero.Health;

        // Pays for two levels at the price of the first and leaves 7, so he ends at level 3 with 7
        // points.
        Hero.AddXp(2 * needed + 7, Reason);

        Assert.Equal((3, 7), (Hero.XpLevel, Hero.XpWithinLevel));
        Assert.Equal((1, 1, 0), (Hero.WeaponMasteryPoints, Hero.SpellMasteryPoints, Hero.SkillPoints));
        Assert.Equal((1, 1), (Hero.ReviveTokens, Hero.DungeonEscapeTokens));
        // The maximum rises with the level, but his current health stays as it was.
        Assert.Equal((XpLevelRecord.GetLevel(3).Health, health), (Hero.BaseHealth, Hero.Health));
        // Lost experience stops at the start of the level: only 7 go and level 3 stays. AddLevels
        // does take levels away, but not below 1, hence -2.
        Assert.Equal((-7, 3), (Hero.AddXp(-500, Reason), Hero.XpLevel));
        Assert.Equal((-2, XpLevelRecord.GetLevel(1).Health), (Hero.AddLevels(-9), Hero.BaseHealth));
    }

    [Fact]
    public void Levels_trophies_and_quests_end_with_their_tables()
    {
        // Twice the largest int, to show that the sum neither overflows nor leads past the last
        // row.
        Hero.AddXp(int.MaxValue, Reason);
        Hero.AddXp(int.MaxValue, Reason);
        Hero.AddTrophies(1_000_000, Reason);
        for (int quest = 0; quest < 8; quest++)
            Hero.AddRandomQuestToLog();

        Assert.Equal(XpLevelRecord.FromCSV()[^1].XpLevel, Hero.XpLevel);
        Assert.Equal(PowerLevelRecord.MaxTrophies, Hero.PowerLevel.Trophies);
        // Copied first, because finishing a quest changes the list.
        Assert.All(Hero.ActiveQuests.ToArray(), entry => Assert.True(Hero.FinishQuest(QuestOf(entry)).Coins > 0));
    }

    [Fact]
    public void A_book_is_offered_by_level_and_learned_with_points()
    {
        BookRecord book = BookRecord.GetBookRecord(MasteryType.Sword, 2);
        Assert.DoesNotContain(book, Hero.GetAvailableBooks());
        // He starts at level 1, so this reaches the unlock level exactly.
        Hero.AddLevels(book.UnlockLevel - 1);
        Assert.Contains(book, Hero.GetAvailableBooks());
        Assert.Empty(Hero.GetClaimableBooks());

        // Owning the book takes it out of the offers and makes it claimable, as long as there are
        // points to learn it with.
        Hero.AddBook(book);
        Assert.DoesNotContain(book, Hero.GetAvailableBooks());
        Assert.Equal([book], Hero.GetUnseenClaimableBooks());

        Hero.MarkBooksSeen(MasteryType.Sword);
        Assert.Empty(Hero.GetUnseenClaimableBooks());
        Assert.Equal([book], Hero.GetClaimableBooks());

        // Takes more points than he has, so none are left and the book can't be learned, though he
        // still owns it.
        Hero.AddMasteryPoints(MasteryCategory.Weapon, -99, Reason);
        Assert.Empty(Hero.GetClaimableBooks());
    }

    [Fact]
    public void Equipment_asks_for_the_level_and_then_for_the_mastery()
    {
        Bow bow = Make<Bow>(4);
        Assert.False(Hero.CanEquip(bow, out string reason));
        Assert.Equal("You must be level 4 to equip this item", reason);

        // From level 1 to 4, just what the bow asks for, so the missing mastery becomes the
        // reason.
        Hero.AddLevels(3);
        Assert.False(Hero.CanEquip(bow, out reason));
        Assert.Equal($"Unlock {BookRecord.GetBookRecord(MasteryType.Bow, 1).ShopName} to equip", reason);
        Assert.Throws<InvalidOperationException>(() => Hero.Equip(bow, equippedByPlayer: true));

        Hero.AddMasteryLevel(MasteryType.Bow, 1);
        Hero.Equip(bow, equippedByPlayer: true);
        Assert.True(Hero.IsProjectileWeapon && Hero.IsTutorialStepCompleted(TutorialInstructionStep.Inventory));
        // The tiger's level is 5, the hero's 4.
        Assert.False(Hero.CanEquipPet(Pet.CreatePet(PetType.Tiger, 5)!));
    }

    [Fact]
    public void Changing_clothes_cuts_health_to_the_maximum_and_leaves_at_least_one()
    {
        Hero.AddHealth(1000);
        Hero.Equip(Make<Cape>(1), equippedByPlayer: false);
        // However much the 1000 gave him, after the change he has exactly base health plus armour.
        Assert.Equal(Hero.BaseHealth + Hero.Armor.BaseHitPoints, Hero.Health);

        Hero.AddHealth(-1000);
        Hero.Equip(Make<Plate>(1), equippedByPlayer: false);
        // Even a hero drained of health keeps 1 when he changes clothes.
        Assert.Equal(1, Hero.Health);
    }

    [Fact]
    public void The_fighter_adds_up_carried_affixes_buffs_and_pet()
    {
        // Values without their flag are bait: the 1000 health here and the ring's critical chance
        // of 99 must not show up in the result.
        var weapon = new AffixesSpec { AttackSpeedBonus = 10, CriticalHitChance = 8, HealthBonus = 1000 };
        var ring = new AffixesSpec { HealthBonus = 14, SwordDamageBonus = 2, BowDamageBonus = 50, SkillBonusBash = 5, CriticalHitChance = 99 };
        const AffixFlags OnRing = AffixFlags.HealthBonus | AffixFlags.SwordDamageBonus | AffixFlags.BowDamageBonus | AffixFlags.SkillBonusBash;
        Hero.Equip(new Sword(new(16, 25, 1, 1, 1, 0, 0, weapon), AffixFlags.AttackSpeedBonus), false);
        Hero.Equip(new Vest(new(60, 1, 0, 0, new() { DodgeChance = 7 }), AffixFlags.Dodge), false);
        Hero.Equip(new Boots(new(1, 0, 0, new() { DodgeChance = 4 }), AffixFlags.Dodge), false);
        Hero.Equip(new Ring(new(1, 0, 0, ring), OnRing), false);
        Hero.EquipPet(Pet.CreatePet(PetType.Dragon, 1)!, false);
        Hero.AddMasteryLevel(MasteryType.Bash, 2);
        Hero.AddLootItems([new LootDropDamageBuff(3), new LootDropAttackSpeedBuff(15)]);

        CombatSpec spec = Hero.GetCombatSpec(isPetAlive: true);

        // Health adds 60 from the vest and 14 from the ring. Damage is the sword's 16 to 25, plus
        // 2 from the ring and 3 from the buff; the ring's 50 for bows stays out.
        Assert.Equal((Hero.BaseHealth + 74, 21, 30), (spec.MaxHealth, spec.MinDamage, spec.MaxDamage));
        // Attack speed is (10 + 15) / 100, dodging 7 + 4, and the critical chance is the weapon's
        // own 8.
        Assert.Equal((0.25f, 11f, 8f), (spec.AttackSpeedBonus, spec.DodgeChance, spec.AffixesSpec!.CriticalHitChance));
        Assert.Equal(OnRing | AffixFlags.Dodge | AffixFlags.AttackSpeedBonus, spec.AffixFlags);
        Assert.Equal(new SwordMastery(1), spec.WeaponMastery);
        // The pet lends its affix only while it is alive.
        Assert.Equal((Hero.Pet!.Affix, null), (spec.PetAffix, Hero.GetCombatSpec(isPetAlive: false).PetAffix));
        Assert.Equal((22, 25, 0), (Hero.GetAverageDamageFromEquipment(), Hero.ForceDoorSkill, Hero.LockPickSkill));
    }

    [Fact]
    public void The_tutorial_ends_with_its_tenth_lesson_and_the_funnel_with_its_last_step()
    {
        // Goes backwards to show that the order of lessons doesn't matter, and checks before each
        // one that the tutorial isn't over yet.
        foreach (TutorialInstructionStep step in Enum.GetValues<TutorialInstructionStep>().Reverse())
        {
            Assert.False(Hero.TutorialCompleted || Hero.IsTutorialStepCompleted(step));
            Hero.MarkTutorialStepSeen(step);
        }
        Hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.QuestCompleted);
        Hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.CityEntered);

        // Two steps were marked, but only bit 18 may be set afterwards.
        Assert.Equal((true, true, 1 << 18), (Hero.TutorialCompleted, Hero.NewPlayerFunnelCompleted, Hero.NewPlayerFunnelStepsDone));
    }
}
