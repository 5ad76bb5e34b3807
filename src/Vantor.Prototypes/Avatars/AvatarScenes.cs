/*
 * Lists test scenes that show heroes, weapons, spells, pets and townsfolk in a TrainingHall. Most
 * go through Looping: a method such as Strike or Fish sets the hall up once and returns a
 * function, which Looping then runs round after round. What must exist only once, such as the foe
 * or the pool, therefore belongs before the returned function, and what repeats belongs inside it.
 * Face and Hurt are shared by the scenes with a foe. LineUp and Stroll set their figures up once
 * and have no rounds.
 */
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Props;
using Vantor.Hero.Items;
using Vantor.Hero.Loot;

namespace Vantor.Prototypes.Avatars;

/// <summary>The hero and his pets, each doing one thing over and over.</summary>
static class AvatarScenes
{
    /// <summary>To the right on the screen.</summary>
    static readonly Vector3 Right = Vector3.Normalize(new(0.79f, 0, 0.62f));

    static readonly ItemType[] Weapons = [ItemType.Sword, ItemType.Bow, ItemType.Staff];

    /// <summary>
    /// The names built from enum values are put in lower case by Looping, so ItemType.Sword yields
    /// "hero-sword".
    /// </summary>
    public static IEnumerable<TestScene> All =>
    [
        new("heroes", LineUp),
        .. Weapons.Select(kind => Looping($"hero-{kind}", seconds: 1.5f, hall => Strike(hall, kind))),
        Looping("hero-spells", seconds: 5, CastSpells),
        Looping("hero-loot", seconds: 5, CollectLoot),
        Looping("hero-invisible", seconds: 5, Sneak),
        Looping("hero-fishing", seconds: 5, Fish),
        .. Enum.GetValues<PetType>().Select(type => Looping($"pet-{type}", seconds: 8, hall => ShowOff(hall, type))),
        new("townsfolk", Stroll),
    ];

    /// <param name="prepare">Sets the scene up, and returns what happens in each round.</param>
    static TestScene Looping(string name, float seconds, Func<TrainingHall, Func<Task>> prepare) => new(name.ToLowerInvariant(), scene =>
    {
        Repeat(prepare(new(scene))).Drop(scene);

        // The argument is evaluated before this starts, so the hall is already set up during the
        // first second of waiting. A round lasts at least the given seconds, and longer if its own
        // work does, so rounds do not overlap. The loop has no end of its own and relies on the
        // scene's token.
        async Task Repeat(Func<Task> round)
        {
            await Frame.Delay(1, scene.Token);
            while (true)
                await Frame.WhenAll(round(), Frame.Delay(seconds, scene.Token));
        }
    });

    static void LineUp(Scene scene)
    {
        var hall = new TrainingHall(scene);
        // The hall's own hero is only hidden, not removed, because the camera still has him as its
        // target.
        hall.Hero.Visual.IsActive = false;
        hall.Camera.SetTrackingMode(TrackingMode.BattleCam);
        hall.Camera.SetBattleCamSettings(new(8, 4, 5, 0));
        foreach ((int avatar, Template<PlayerController> template) in Prefabs.Instance.PlayerControllers.Index())
        {
            // Subtracting 3.5 centres a row of eight on the hall's middle: avatar 0 stands at
            // -5.25, avatar 3 at -0.75 and avatar 7 at 5.25 along Right.
            PlayerController hero = scene.Create(template, at: Right * 1.5f * (avatar - 3.5f));
            hero.Object.FaceTowards(hall.Camera.Position);
            hero.Object.Find<PointLight>()!.Strength = 0.5f;
            // Weapons repeat after three avatars and rarities after four: avatar 5 gets a staff
            // and the rarity with the value 1.
            hero.SetWeapon(TrainingHall.Forge(Weapons[avatar % 3], (Rarity)(avatar % 4)));
        }
    }

    static Func<Task> Strike(TrainingHall hall, ItemType weapon)
    {
        // Anything but a sword counts as shooting, the staff included, and puts the foe at 4.5
        // instead of 1.5.
        bool shoots = weapon != ItemType.Sword;
        Model foe = Face(hall, distance: shoots ? 4.5f : 1.5f);
        hall.Hero.SetWeapon(TrainingHall.Forge(weapon));
        return async () =>
        {
            // The time to the next attack equals the length of this scene's round in All; change
            // the two together. The foe is hurt from the callback, not at once.
            hall.Hero.Attack([foe.Position + Vector3.UnitY], shoots, masteryStep: 0, timeToNextAttack: 1.5f, _ => Hurt(hall, foe, EffectIcon.Damage));
            await Frame.Delay(1, hall.Scene.Token);
            hall.Hero.AnimateHealth(7, isDamage: true, fromBattle: true, Effects.HitFlash);
        };
    }

    static Func<Task> CastSpells(TrainingHall hall)
    {
        Model foe = Face(hall, distance: 4.5f);
        hall.Hero.SetWeapon(TrainingHall.Forge(ItemType.Sword));
        return async () =>
        {
            // The spells run one after another, and each effect on a body waits for its cast to
            // finish. Casts that take more than the scene's five seconds in all lengthen the
            // round.
            await Cast(new FireballMastery(3, 20, 10, DotDuration: 2), foe.Position);
            Hurt(hall, foe, EffectIcon.Fire);
            await Cast(new LightningMastery(3, 20, 0, []), foe.Position);
            Hurt(hall, foe, EffectIcon.Lightning);
            await Cast(new HealMastery(3, 25), hall.Hero.Position);
            hall.Hero.AnimateHealth(25, isDamage: false);
        };

        Task Cast(SpellMastery? spell, Vector3 place) => hall.Hero.CoSpellEffect(spell, place, castingAnimation: true, size: 4, hall.Scene.Token);
    }

    static Func<Task> CollectLoot(TrainingHall hall) => async () =>
    {
        hall.Hero.AnimateLootReceived(
        [
            new LootDropCoins(120), new LootDropMana(4), new LootDropItem(TrainingHall.Forge(ItemType.Bow, Rarity.Epic)),
            new LootDropItem(TrainingHall.Forge(ItemType.Sword)), new LootDropAttackSpeedBuff(10), new LootDropHealth(15),
        ]);
        await Frame.Delay(2.5f, hall.Scene.Token);
        hall.Hero.AnimateStatusText("Not enough mana", PlayerTweakable.Instance.Effects.ManaColor);
        hall.Hero.AnimateNegativeReceived(hall.Hero.Position, "Sun Key", DungeonItemRecord.GetItem("Sun Key").LoadSprite(), true);
    };

    static Func<Task> Sneak(TrainingHall hall) => async () =>
    {
        // He turns back after two of the three seconds, so the invisibility runs out on the way
        // home and both changes can be seen while he walks.
        hall.Hero.SetInvisibleRemainingTime(3);
        hall.Hero.SetDestination(Right * 7);
        await Frame.Delay(2, hall.Scene.Token);
        hall.Hero.SetDestination(Vector3.Zero);
    };

    static Func<Task> Fish(TrainingHall hall)
    {
        Model pool = hall.Scene.AddScenery("fishing_pool", Right * 2.6f);
        hall.Hero.Object.FaceTowards(pool.Position);
        hall.Hero.SetFishingRod();
        return async () =>
        {
            hall.Hero.FishingStart();
            pool.Spawn(Prefabs.Instance.Fishing.FishAppearPrefab, pool.Position + (Vector3.UnitY * 0.2f));
            await Frame.Delay(1, hall.Scene.Token);
            hall.Hero.FishingCatch();
            pool.Spawn(Prefabs.Instance.Fishing.FishCaughtPrefab, pool.Position);
        };
    }

    static Func<Task> ShowOff(TrainingHall hall, PetType type)
    {
        Model foe = Face(hall, distance: 4.5f);
        PetController pet = hall.AddPet(type, at: new(0.5f, 0, -2.5f));
        pet.SetCombatMode(true, foe.Position);
        return async () =>
        {
            pet.UsePassiveSkill(foe.Position + Vector3.UnitY, () => Hurt(hall, foe, EffectIcon.PetDamage));
            await Frame.Delay(1, hall.Scene.Token);
            // Set anew in each round, because the active skill is used again every time.
            pet.ActionUsagesLeft = 2;
            pet.UseActiveSkill(Vector3.Lerp(foe.Position, pet.Position, 0.25f), () => Hurt(hall, foe, EffectIcon.PetDamage));
            // Only the tiger goes on to attack and be recalled. For other pets the round's work
            // ends here, and Looping waits out the rest of the eight seconds.
            if (type != PetType.Tiger)
                return;
            await Frame.Delay(1, hall.Scene.Token);
            pet.Attack(timeToNextAttack: 1, () => Hurt(hall, foe, EffectIcon.PetDamage));
            await Frame.Delay(1, hall.Scene.Token);
            pet.Recall();
        };
    }

    static void Stroll(Scene scene)
    {
        var hall = new TrainingHall(scene);
        // Places people 45 degrees apart on a circle of radius 3 around the hero. With more than
        // eight names, the ninth would start where the first does.
        foreach ((int place, string person) in ModelInfo.Names.Where(name => name.StartsWith("person_", StringComparison.Ordinal)).Index())
            scene.Create(NPC_Mover.Template(person), at: (GroundPlane.Heading(place * MathF.Tau / 8) * 3).Raised()).Initialize(hall.Hero.Object);
    }

    /// <summary>Stands a skeleton before the hero, and frames the two as a fight.</summary>
    static Model Face(TrainingHall hall, float distance)
    {
        // The foe is placed from the world's origin, not from the hero, so the distance is right
        // only while he stands in the hall's middle.
        Model foe = hall.Scene.AddModel("skeleton", Right * distance);
        foe.FaceTowards(hall.Hero.Position);
        hall.Hero.Object.FaceTowards(foe.Position);
        hall.Camera.SetTrackingMode(TrackingMode.BattleCam);
        return foe;
    }

    /// <summary>
    /// Only shows a hit: a flash, an effect and the fixed number 37. No health is taken from the
    /// foe here.
    /// </summary>
    static void Hurt(TrainingHall hall, Model foe, EffectIcon icon)
    {
        PlayerTweakable.EffectsTweakable looks = PlayerTweakable.Instance.Effects;
        foe.Flash(Colour.White.WithAlpha(0.6f));
        foe.Create(Effects.HitFlash);
        // The text needs an object to hang on. A model without a child called "Head" gets one at
        // its full height, and later hits can find it there.
        SceneObject head = foe.Children.FirstOrDefault(child => child.Name == "Head") ?? foe.Child("Head", at: new(0, foe.Info.Height, 0));
        hall.Effects.DisplayBattleDamageTextAsEffect(head, icon, 37, looks.EnemyDamageColor, delay: 0, looks.PlayerDamageEffectPositionOffset);
    }
}
