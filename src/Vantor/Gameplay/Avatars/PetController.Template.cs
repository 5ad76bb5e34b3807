/*
 * Builds the figures of the tiger, the dragon and the phoenix, each with its state machine,
 * effects and sounds. Build makes what they share, then runs the finishing step of the one pet.
 * BuildMachine wires the states to the triggers that the skills and Die set on the Animator, so a
 * trigger renamed in one place must be renamed in the other. TemplateFor finds the figure for a
 * pet from the game's data.
 */
using Vantor.GameData;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Avatars;

partial class PetController
{
    /// <summary>
    /// Static fields are set in the order in which they stand. This colour must come before
    /// DragonFire, and the machines before the templates that take them, or those would be built
    /// with empty values.
    /// </summary>
    static readonly Colour Fire = Colour.Parse("#ff7a29");
    static readonly Template<Projectile> DragonFire = Projectile.Template("bolt_red", Fire);

    /// <summary>
    /// Return is triggered by TravelBack and Rebirth by BeReborn, which also waits for the state of
    /// that name to pass.
    /// </summary>
    static readonly StateMachine TigerMachine = BuildMachine("Leap", "Return", "Attack", new("Walk", 1.5f), new("Run", 5.5f));
    static readonly StateMachine DragonMachine = BuildMachine("Cast", "Return", "UsePassiveSkill", new("Walk", 1.5f), new("Run", 4), new("Fly", 7));
    static readonly StateMachine PhoenixMachine = BuildMachine("Cast", "Rebirth", "UsePassiveSkill", new("Walk", 1.5f), new("Run", 4.5f));

    static readonly Template<PetController> Tiger = Build(PetType.Tiger, TigerMachine, tiger =>
    {
        tiger._activeSkillFx = Effects.Pounce;
        tiger._audioEvents = new()
        {
            SummonAudioEvent = "pet_tiger",
            ActiveAttackAudioEvent = "bite",
            DamageAudioEvent = "thud",
            DeathAudioEvent = "foe_death",
            CallBackAudioEvent = "summon",
        };
    });

    static readonly Template<PetController> Dragon = Build(PetType.Dragon, DragonMachine, dragon =>
    {
        (dragon._activeSkillFx, dragon._passiveSkillFx) = (Effects.Shockwave, Effects.Flare);
        dragon._audioEvents = new() { SummonAudioEvent = "summon", ActiveAttackAudioEvent = "pet_dragon", PassiveAttackHitAudioEvent = "spell_fire" };
    });

    static readonly Template<PetController> Phoenix = Build(PetType.Phoenix, PhoenixMachine, phoenix =>
    {
        (phoenix._activeSkillFx, phoenix._passiveSkillFx, phoenix._rebirthFx) = (Effects.Inferno, Effects.Flare, Effects.Flare);
        phoenix._audioEvents = new()
        {
            SummonAudioEvent = "summon",
            ActiveAttackAudioEvent = "pet_phoenix",
            ActiveAttackHitAudioEvent = "spell_fire",
            ResurrectAudioEvent = "pet_phoenix",
        };
        // Hangs below Visual, so that light and embers go out when Blaze hides it and come back in
        // BeReborn.
        SceneObject plumage = phoenix.Visual.Child("Plumage", at: new(0, 1.4f, 0));
        plumage.Add<PointLight>(light => (light.Colour, light.Strength, light.Range, light.Flicker, light.HasHalo) = (Fire, 2.2f, 4.5f, 0.1f, false));
        plumage.Add<ParticleView>(embers => (embers.Style, embers.Density) = (ParticleStyles.Embers, 3));
    });

    /// <summary>By the paths that the table of pets names.</summary>
    public static IEnumerable<KeyValuePair<string, Template>> Templates =>
        new[] { Tiger, Dragon, Phoenix }.Select(pet => KeyValuePair.Create<string, Template>($"Pets/Prefabs/{pet.Name.ToLowerInvariant()}", pet));

    /// <summary>
    /// Also throws if the prefab is missing or is a template of something else, since the cast then
    /// gives null.
    /// </summary>
    public static Template<PetController> TemplateFor(Pet pet) =>
        pet.Prefab as Template<PetController> ?? throw new KeyNotFoundException($"There is no figure for the pet '{pet.Name}'.");

    static Template<PetController> Build(PetType type, StateMachine machine, Action<PetController> finish) => new($"{type}", pet =>
    {
        pet._type = type;
        pet.BuildFigure($"{type}".ToLowerInvariant(), machine);
        // The dragon and the phoenix strike in the state Passive, which borrows this clip. The
        // tiger's state is itself called Attack.
        pet.Animator.ClipOf["Passive"] = "Attack";
        pet._walker = pet.Object.Add<Walker>();
        pet._walker.Agent.AvoidsOthers = false;
        pet._healthBar = pet.Footing.Object.Create(HealthBar.Template, at: new(0, pet.Visual.Info.Height, 0));
        // Higher than the bar by the room it takes, so that what appears here clears it.
        pet.DamageRoot.LocalPosition = new(0, pet.Visual.Info.Height + HealthBar.Room, 0);
        (pet._healthBar.Colour, pet._healthBar.Object.IsActive) = (Theme.Good, false);
        // Runs last because it may need the finished figure, as the phoenix does to hang its
        // plumage on Visual.
        finish(pet);
    });

    /// <param name="skill">The state of its active skill.</param>
    /// <param name="comeback">The state, and the trigger, of its way back from that.</param>
    /// <param name="blow">The trigger of what it does again and again in a fight. That waits while a skill is under way.</param>
    static StateMachine BuildMachine(string skill, string comeback, string blow, params Gait[] gaits)
    {
        // Only a tiger's attacks have a time by which they must end.
        string striking = blow == "Attack" ? "Attack" : "Passive";
        // A step without a from may start in any state, so each of these asks IsAlive: nothing
        // leads out of Death, and Death can't start twice. A tiger's Attack may even cut into its
        // Leap, which is why the method Leap withdraws a waiting one.
        StateMachine machine = new StateMachine("Locomotion", "CombatIdle", striking, skill, comeback, "Hit", "OutOfCage", "Death")
            .Walk("Locomotion", [new("Idle", 0), .. gaits])
            .Go("Death", on: "Death", when: IsAlive)
            .Go(skill, on: "UseActiveSkill", when: IsAlive)
            .Go(comeback, on: comeback, when: IsAlive)
            .Go(striking, on: blow, when: pet => IsAlive(pet) && (blow == "Attack" || (pet.State != skill && pet.State != comeback)))
            .Go("OutOfCage", on: "OutOfCage", when: IsAlive)
            .Go("Hit", on: "Flinch", when: IsAlive)
            .Go("CombatIdle", from: "Locomotion", when: IsOnGuard)
            .Go("Locomotion", from: "CombatIdle", when: pet => !IsOnGuard(pet));
        // Every action but Death falls back to Locomotion when its clip ends, and goes on to
        // CombatIdle if the pet is on guard.
        foreach (string action in (string[])[striking, skill, comeback, "Hit", "OutOfCage"])
            machine.Go("Locomotion", from: action, atEnd: true);
        return machine;

        static bool IsAlive(Animator pet) => pet.State != "Death";

        // Both are needed: a pet in combat that moves at 1.5 shows its gait, and takes up its
        // guard once it is slower than 0.1.
        static bool IsOnGuard(Animator pet) => pet.Is("CombatIdle") && pet.Number("Speed") < 0.1f;
    }
}
