/*
 * Defines short test fights as data: a hero, some enemy kinds and at times a key to tap or a rule
 * to bend. Fight turns them into a TestScene whose Build makes the hero, enters the quest, sets up
 * one room and has AddGroup place the enemies. Tapping and Bent return copies with a further step
 * joined to the end of Build. Nothing is built while the list is made.
 */
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Gameplay.Models;
using Vantor.Hero.Items;
using Vantor.Interface.Popups;
using Vantor.Prototypes.Runs;

namespace Vantor.Prototypes.Fights;

/// <summary>A fight against each family of enemies, and some that show pets, spells and loot. Each begins at once.</summary>
public static class FightScenes
{
    /// <summary>
    /// Level is the usual level of the heroes and also the highest PowerLevel that AddGroup
    /// accepts. BossHunterLevel raises the hero alone.
    /// </summary>
    const int Level = 9, BossHunterLevel = 14;
    const float Range = 5;

    static readonly SampleHero Knight = new() { Level = Level, Masteries = 4, RunsWon = 20 };
    static readonly SampleHero Ranger = Knight with { Weapon = ItemType.Bow, Armor = ItemType.Vest, Avatar = 1 };
    static readonly SampleHero Mage = Knight with { Weapon = ItemType.Staff, Armor = ItemType.Cape, Avatar = 2 };

    /// <summary>
    /// Static members are set in the order in which they are written, so the three heroes must stay
    /// above this list, which hands them to Fight as it is made.
    /// </summary>
    public static IEnumerable<TestScene> All { get; } =
    [
        Fight("skeleton", Knight, "skeleton", "skeleton", "skeleton"),
        Fight("bone-archer", Ranger, "bone_archer", "bone_archer", "bone_archer"),
        Fight("cultist", Mage, "cultist", "cultist", "cultist"),
        Fight("ghoul", Knight, "ghoul", "ghoul"),
        Fight("bat", Mage, "bat", "bat", "bat", "bat", "bat"),
        Fight("slime", Knight, "slime", "slime", "slime", "slime"),
        Fight("crypt-king", Knight with { Level = BossHunterLevel }, "crypt_king", "best_man", "best_man"),
        Fight("wolf", Ranger, "wolf", "wolf", "wolf"),
        Fight("goblin", Knight, "goblin", "goblin", "goblin"),
        Fight("treant", Ranger, "treant"),
        Fight("spider", Knight, "spider", "spider", "spider", "spider"),
        Fight("wisp", Mage, "wisp", "wisp", "wisp", "wisp"),
        Fight("briar-queen", Ranger with { Level = BossHunterLevel }, "briar_queen", "bridesmaid", "bridesmaid"),
        Fight("tiger", Knight with { Pet = PetType.Tiger }, "ghoul", "skeleton", "bone_archer").Tapping(Key.Q),
        Fight("dragon", Ranger with { Pet = PetType.Dragon }, "skeleton", "skeleton", "cultist").Tapping(Key.Q),
        Fight("phoenix", Mage with { Pet = PetType.Phoenix }, "wolf", "wolf", "goblin").Tapping(Key.Q),
        Fight("lightning", Mage, "ghoul", "skeleton", "skeleton").Tapping(Key.Digit1),
        Fight("fireball", Mage, "ghoul", "skeleton", "skeleton").Tapping(Key.Digit2),
        Fight("heal", Knight, "ghoul", "skeleton").Tapping(Key.Digit3),
        Fight("invisibility", Knight, "ghoul", "skeleton").Tapping(Key.Digit4),
        Fight("retreat", Knight, "wolf", "wolf").Tapping(Key.R),
        Fight("poison", Knight, "skeleton", "skeleton", "bone_archer").Bent(rules =>
            (rules.IsFirstStrikePoisonEnabled, rules.IsFirstStrikePoisonDamage, rules.IsCriticalHitEnabled) = (true, 60, true)),
        Fight("loot", Knight, "slime", "slime").Bent(rules => rules.ForceAlwaysLoot = true),
    ];

    static TestScene Fight(string name, SampleHero hero, params string[] kinds) => new($"fight-{name}", scene =>
    {
        hero.Create();
        HandMadeLevel.EnterQuest(TrialCrypt.Quest);
        var level = new HandMadeLevel(scene);
        level.AddRoom(-1, -1, 1, 1);
        scene.AddScenery("brazier", at: new(-5.5f, 0, 5.5f));
        scene.AddScenery("brazier", at: new(5.5f, 0, 5.5f));
        scene.AddScenery("brazier", at: new(-5.5f, 0, -3));
        level.Contain("Fight", at: new(0, 0, 2), Range, holder => AddGroup(holder, kinds));
        level.Start(heroAt: new(-0.8f, 0, -2.8f));
        // Not awaited, since the banner may not be there yet; it is removed once it turns up.
        HideBanner(scene).Drop(scene);
    });

    /// <summary>In a real level the quest's title has gone long before the first fight.</summary>
    static async Task HideBanner(Scene scene)
    {
        await Frame.Until(() => scene.Game.World.Find<LevelBanner>() != null, scene.Token);
        scene.Game.World.Find<LevelBanner>()!.Object.Destroy();
    }

    static void AddGroup(SceneObject holder, string[] kinds)
    {
        SceneObject group = holder.Child("Enemies");
        // Built for the places of its children. Zip stops at the shorter side, so kinds beyond the
        // number of slots get no enemy.
        SceneObject formation = Game.Current.Templates["Monsters/Formations/Random"].BuildObject();
        foreach ((string kind, SceneObject slot) in kinds.Zip(formation.Children))
        {
            // Takes the last fitting row in file order, not the strongest: of rows with power 3, 8
            // and 12, in that order, it takes the 8. A kind that is misspelt or has no row up to
            // Level makes Last throw.
            EnemyRecord enemy = EnemyRecord.FromCSV().Last(row => row.VisualAssetName == kind && row.PowerLevel <= Level);
            group.Child(kind, slot.LocalPosition).Add<EnemyNode>().Configure(enemy.Id, sleepUntilActivation: false);
        }
        group.Add<EnemyEncounter>();
    }

    extension(TestScene fight)
    {
        /// <summary>Presses a key a second into the fight.</summary>
        TestScene Tapping(Key key) => fight with { Build = fight.Build + (scene => scene.TapInTurn(key)) };

        // The options are looked up when the scene is built, not when the list is made. They are
        // one shared object, so a bend reaches whatever else reads them.
        TestScene Bent(Action<SimulationDebugOptions> bend) => fight with { Build = fight.Build + (_ => bend(SimulationDebugOptions.Instance)) };
    }
}
