/*
 * Assembles by hand the scene that a fight needs: floor, camera, HUD, hero, an optional pet and
 * the enemies below one EnemyEncounter. Engage and CastFromAfar start the encounter's tasks and
 * return at once; these advance while the test runs frames through Game, whereas FightOut runs
 * them to the end. The hero's data, the loot generator and the floating texts are shared by all
 * fights of a bout, so a second Engage continues with the health and mana that the first one left.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using CorvaneCore.Random;
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Loot;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;
using Vantor.Prototypes;

namespace Vantor.Tests.Combat;

/// <summary>A hero and one group of enemies on an empty floor, without a run around them: the test says when they fight.</summary>
sealed class Bout : IDisposable
{
    public const Key Lightning = Key.Digit1, Fireball = Key.Digit2, Heal = Key.Digit3, Invisibility = Key.Digit4, SendPet = Key.Q, Retreat = Key.R;

    readonly CharacterEffectContainer _texts;
    readonly LootGenerator _loot;

    public Bout(SampleHero hero, params string[] enemies) : this(hero, areAsleep: false, enemies) { }

    public Bout(SampleHero hero, bool areAsleep, params string[] enemies)
    {
        // The generator is static and shared, so it is seeded before anything is created;
        // otherwise a bout would depend on the tests that ran earlier.
        StaticRandom.Seed(1);
        Hero = (hero with { RunsWon = 20 }).Create();
        Scene scene = Game.Scenes.Current;
        scene.Add<Ground>(ground => ground.Floors = [new(new(-20, -20), new(20, 20))]);
        scene.Create(CameraController.Template);
        // Comes before the avatar, the pet and the enemies, which are all handed this container
        // for their texts.
        _texts = scene.Create(Prefabs.Instance.CharacterEffectContainer);
        _loot = new(Hero, enemies.Length);

        UI = scene.Create(Prefabs.Instance.HUDDungeon);
        UI.SpellBook!.Initialize(Hero.Mana, Hero.FireballMastery, Hero.LightningMastery, Hero.HealMastery, Hero.InvisibilityMastery);
        UI.PetButton.SetProgress(0);

        Avatar = scene.Create(Prefabs.Instance.PlayerControllers[0], at: new(0, 0, -4));
        Avatar.Initialize(Tweakable.Instance.MoveSpeed, Tweakable.Instance.PlayerAcceleration, _texts);
        Avatar.SetWeapon(Hero.Weapon);
        if (Hero.Pet is { } pet)
        {
            Pet = scene.Create(PetController.TemplateFor(pet), at: new(-2, 0, -4));
            Pet.Initialize(pet, Avatar.Object, onLowHealth: null, shouldShowHealthBar: true);
            Pet.SetCharacterEffectContainer(_texts);
        }

        Encounter = scene.Child("Enemies").Add<EnemyEncounter>();
        // The hero stands at z = -4 and the group starts at the origin, spreading sideways and
        // back: the third enemy is at (1.6, 0, 0.6).
        foreach ((int place, string id) in enemies.Index())
            AddEnemy(id, new(place * 0.8f, 0, place * 0.3f), areAsleep);
        Game.RunFrame();
    }

    /// <summary>
    /// This initializer runs before the constructor's body, which already uses the scenes.
    /// Engine.Game is spelt out because the property hides the class of the same name.
    /// </summary>
    public HeadlessGame Game { get; } = Engine.Game.Headless(TestScenes.Setup);
    public CharacterData Hero { get; }
    public PlayerController Avatar { get; }
    public PetController? Pet { get; }
    public DungeonUI UI { get; }
    public EnemyEncounter Encounter { get; }
    public IReadOnlyList<EnemyController> Enemies => Encounter.Enemies;

    /// <summary>Those whose death has been shown, as the quest would hear of them.</summary>
    public List<EnemyController> Deaths { get; } = [];

    /// <summary>
    /// Reads the number at the end of each label, thousands separators included, so "1,234" gives
    /// 1234. Labels that do not end in digits are skipped.
    /// </summary>
    public IEnumerable<int> FloatingNumbers =>
        from label in _texts.Object.FindAll<Label>()
        let digits = Regex.Match(label.Text, @"[\d,]+$")
        where digits.Success
        select int.Parse(digits.Value, NumberStyles.Number);

    public Task<EnemyEncounter.Result> Engage(CancellationToken token = default) => Encounter.ResolveAsync(Hero, Avatar, Pet, UI, _loot, token);

    public EnemyEncounter.Result FightOut() => Game.RunUntilDone(Engage(), atMost: 120);

    /// <summary>
    /// Passes no token of its own, so the test cannot cancel the spell directly; a later fight may
    /// still do so.
    /// </summary>
    public Task CastFromAfar(SpellMastery spell) => Encounter.ResolveOutOfCombatSpellAsync(spell, Hero, Avatar, Pet, UI, _loot, default);

    /// <summary>Presses a key, and waits for the tick that takes it.</summary>
    public void Tap(Key key)
    {
        Game.Strike(key);
        Game.Run(0.12f);
    }

    public void Dispose() => Game.Dispose();

    void AddEnemy(string id, Vector3 place, bool isAsleep)
    {
        EnemyController enemy = Encounter.Object.Create(EnemyRecord.GetDefinitionForId(id).GetController()!, place).Get<EnemyController>()!;
        // Deaths.Add is the death callback, so an enemy that reported its death twice would be
        // listed twice.
        enemy.Configure(id, isAsleep, Deaths.Add, isRequiredMonster: false);
        enemy.SetCharacterEffectContainer(_texts);
    }
}
