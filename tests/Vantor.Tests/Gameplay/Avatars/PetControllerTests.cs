/*
 * Follows pets from the cage through skills, recall, low health and death, checking them after
 * measured stretches of game time. Many tests interrupt a pet midway, because an order given
 * during a skill must neither cancel the blow, repeat it, nor release the pet before it is home.
 * The theories over all pet types hold the shared rules, and the facts cover what is peculiar to
 * one kind.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Hero.Pets;

namespace Vantor.Tests.Gameplay.Avatars;

public class PetControllerTests : HallTest
{
    static readonly Vector3 Home = new(0, 0, -2.5f), Foe = new(5, 0, 0);

    /// <summary>
    /// Starts at zero for each case, as xUnit creates a new instance; skills raise it through their
    /// callbacks.
    /// </summary>
    int _hits;

    /// <summary>
    /// Built from the enum, so a new pet type is tested without a change here.
    /// </summary>
    public static TheoryData<PetType> Kinds => [.. Enum.GetValues<PetType>()];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_freed_pet_leaves_its_cage_makes_way_and_follows(PetType type)
    {
        Pet pet = Pet.CreatePet(type, level: 1)!;
        PetController freed = Hall.Scene.Create(PetController.TemplateFor(pet), at: new(1, 0, 0));
        // The pet is initialized from the callback at the end of the cage animation. Having
        // started one unit from the hero, it must then step aside to at least 1.5.
        freed.PlayOutOfCageAnimation(() => freed.Initialize(pet, Hero.Object, onLowHealth: null, shouldShowHealthBar: false));
        Game.Run(seconds: 4);
        Assert.InRange(freed.Position.X, 1.5f, 3);

        Hero.SetDestination(new(-8, 0, -8));
        Game.Run(seconds: 5);

        Assert.InRange(Vector3.Distance(Hero.Position, freed.Position), 1.5f, 3.05f);
        Assert.Equal("Idle", freed.Visual.Animator.Clip.Name);
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_skill_hits_once_and_a_release_meanwhile_waits_until_the_pet_is_home(PetType type)
    {
        PetController pet = Hall.AddPet(type, Home);
        // Two uses, because a phoenix with a single one would be destroyed by this blow and never
        // come home.
        pet.ActionUsagesLeft = 2;

        pet.UseActiveSkill(Foe, () => _hits++);
        // Asks for the release in the middle of the skill. The property must still read true at
        // 0.7 seconds, and the request must be remembered until the pet is back.
        pet.IsKinematic = false;
        Game.Run(seconds: 0.7f);
        Assert.Equal((1, true, 1), (_hits, pet.IsKinematic, pet.ActionUsagesLeft));
        AssertNear(Foe, pet.Position);
        // The tiger is called back, while the other kinds must return without being told.
        if (type == PetType.Tiger)
            pet.Recall();
        Game.RunUntil(() => !pet.IsKinematic, atMost: 20);

        AssertNear(Home, pet.Position, 0.1f);
        Assert.Equal(1, _hits);
    }

    [Fact]
    public void A_dragon_that_is_sent_again_on_its_way_home_is_released_when_it_is_back()
    {
        PetController dragon = Hall.AddPet(PetType.Dragon, Home);
        dragon.UseActiveSkill(Foe, () => _hits++);
        Game.Run(seconds: 1.4f);

        // Sent out again before the first skill has ended; both blows must land, and the release
        // asked for now must survive until the second return.
        dragon.UseActiveSkill(Foe, () => _hits++);
        dragon.IsKinematic = false;
        Game.Run(seconds: 3);

        Assert.Equal((2, false), (_hits, dragon.IsKinematic));
    }

    [Fact]
    public void A_phoenix_burns_up_in_its_blow_and_is_reborn_where_it_set_out()
    {
        PetController phoenix = Hall.AddPet(PetType.Phoenix, Home);
        phoenix.ActionUsagesLeft = 2;

        phoenix.UseActiveSkill(Foe, () => _hits++);
        Game.RunUntil(() => _hits == 1);
        // Checked in the frame of the hit: the figure disappears with the blow, not some time
        // after it.
        Assert.False(phoenix.Visual.IsActive);
        Game.RunUntil(() => phoenix.Visual.IsActive, atMost: 30);

        AssertNear(Home, phoenix.Position);
        // Being visible again is not the end of the skill; the phoenix counts as away for as long
        // as this takes, and the run fails if it never ends.
        Game.RunUntil(() => !phoenix.IsAway);
    }

    [Fact]
    public void A_phoenix_is_gone_after_its_last_use()
    {
        PetController phoenix = Hall.AddPet(PetType.Phoenix, Home);
        // With the last use the same blow destroys the pet instead of leading to a rebirth.
        phoenix.ActionUsagesLeft = 1;

        phoenix.UseActiveSkill(Foe, () => _hits++);
        Game.Run(seconds: 1);

        Assert.Equal((1, true), (_hits, phoenix.IsDestroyed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Neither_of_a_dragons_skills_swallows_the_other(bool isPassiveFirst)
    {
        PetController dragon = Hall.AddPet(PetType.Dragon, Home);
        // The passive skill adds 1 and the active one 10, so 11 proves that each struck once, and
        // any other sum tells which was lost or doubled.
        Action[] skills = [() => dragon.UsePassiveSkill(Foe, () => _hits += 1), () => dragon.UseActiveSkill(Foe, () => _hits += 10)];

        skills[isPassiveFirst ? 0 : 1]();
        Game.Run(seconds: 0.1f);
        skills[isPassiveFirst ? 1 : 0]();
        Game.Run(seconds: 4);

        Assert.Equal(11, _hits);
    }

    [Fact]
    public void A_recall_lands_the_blow_that_the_tiger_has_begun()
    {
        PetController tiger = Hall.AddPet(PetType.Tiger, Home);
        tiger.UseActiveSkill(Foe, () => { });
        Game.Run(seconds: 1);
        tiger.Attack(timeToNextAttack: 1, () => _hits++);
        Game.Run(seconds: 0.1f);

        tiger.Recall();
        // No frame has run since the recall, so the pending blow must be struck inside that call.
        // The two seconds that follow show that it isn't struck again.
        Assert.Equal(1, _hits);
        Game.Run(seconds: 2);

        Assert.Equal(1, _hits);
    }

    [Fact]
    public void In_a_fight_a_pet_that_stands_faces_the_enemy_and_stays_on_guard()
    {
        PetController tiger = Hall.AddPet(PetType.Tiger, Home);

        tiger.SetCombatMode(true, Foe);
        Game.Run(seconds: 0.5f);

        // From (0, 0, -2.5) to (5, 0, 0) the direction is about (0.89, 0, 0.45).
        AssertNear(Vector3.Normalize(Foe - Home), tiger.Object.Forward);
        Assert.Equal("CombatIdle", tiger.Visual.Animator.State);
    }

    [Fact]
    public void Low_health_is_reported_at_each_crossing_and_the_dead_are_not_healed()
    {
        List<bool> reports = [];
        PetController tiger = Hall.AddPet(PetType.Tiger, Home, reports.Add);
        // Integer division rounds down: an initial health of 104 gives 20.
        int threshold = tiger.Pet.InitialHealth * 20 / 100;

        // Goes from just above the threshold onto it, below it and back up, so that a step without
        // a crossing is among them.
        foreach (int health in (int[])[threshold + 1, threshold, threshold - 1, threshold + 1])
            tiger.Health = health;
        // AddHealth returns the change that was really made: the blow of 9999 takes the threshold
        // + 1 points that are left, and healing at zero gives 0.
        int[] changes = [tiger.AddHealth(-9999), tiger.AddHealth(20)];

        Assert.Equal([true, false, true, false], reports);
        Assert.Equal([-threshold - 1, 0], changes);
    }

    [Fact]
    public void A_dead_pet_is_buried_whatever_it_is_told_meanwhile()
    {
        PetController tiger = Hall.AddPet(PetType.Tiger, Home);

        Task death = tiger.Die();
        Game.Run(seconds: 0.2f);
        // Both orders come while the death plays and would normally start something of their own;
        // the task must still finish and leave the object inactive.
        tiger.Recall();
        tiger.AnimateHealth(3, isDamage: true, fromBattle: true);
        Game.RunUntilDone(death, atMost: 10);

        Assert.False(tiger.Object.IsActive);
    }
}
