/*
 * Builds the hero's figure and the state machine that animates it. Wearing makes a template whose
 * setup puts together model, sounds, light, smoke trail and invisibility countdown, and every look
 * and the placeholder use it. The setup adds no Walker: Initialize does that later, and until then
 * he can't be steered. The other parts of the class drive the machine through Begin, which sets
 * its triggers, and through the number "Speed".
 */
using Vantor.GameData;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Sight;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Avatars;

partial class PlayerController
{
    /// <summary>
    /// All heroes share this one machine, so what differs between them, such as the attack clip, is
    /// kept on each hero's Animator.
    /// </summary>
    static readonly StateMachine Machine = BuildMachine();

    /// <summary>
    /// It names no attack sound; SetWeapon passes on a copy with the weapon's own.
    /// </summary>
    static readonly CharacterAudioEvents AudioEvents = new()
    {
        FootStepAudioEvent = "footstep",
        DeathAudioEvent = "death",
        HitAudioEvent = "hurt",
        BashAudioEvent = "bash",
    };

    /// <summary>By avatar number.</summary>
    public static IReadOnlyList<Template<PlayerController>> Templates { get; } = [.. HeroLook.All.Select(look => Wearing(look, "Hero"))];

    /// <summary>Marks where the hero enters a scene. The real one takes its place, its light and its colour of fog.</summary>
    public static Template<PlayerController> Placeholder { get; } = Wearing(HeroLook.All[0], "Hero's place");

    static Template<PlayerController> Wearing(HeroLook look, string name) => new(name, hero =>
    {
        hero.BuildFigure("hero", Machine);
        look.Dress(hero.Visual);
        hero.Events.SetAudioEvents(AudioEvents);
        // ShowSwing looks up the held weapon at each call, so a change of weapon needs no new
        // handler.
        hero.Events.OnAttackStart = () => hero.ShowSwing(true);
        hero.Events.OnAttackEnd = () => hero.ShowSwing(false);
        hero.Animator.FadeSeconds = 0.12f;
        hero.Animator.ClipOf["Attack"] = hero._animationSet.Attack;
        hero.VisibilityController = hero.Object.Add<VisibilityController>();

        hero._light = hero.Object.Child("Light", at: new(0, 3, 0));
        hero._light.Add<PointLight>(light => (light.Colour, light.Strength, light.Range, light.HasHalo) = (Colour.Parse("#ffb070"), 2.2f, 9, false));
        // Smoke and countdown both start switched off, and SetInvisibleEffectEnabled switches them
        // together.
        hero._smokeTrail = hero.Object.Child("Smoke trail", at: new(0, 0.6f, 0))
            .Add<ParticleView>(smoke => (smoke.Style, smoke.Density, smoke.IsEnabled) = (ParticleStyles.Smoke, 3, false));
        hero._invisibilitySeconds = new Label("", Style.Number.At(44)) { Name = "Invisibility" };
        hero.InvisibilityStatus =
            new Row { IsActive = false, Spacing = 4, Children = { new Icon("spell_invisibility", 52), hero._invisibilitySeconds } }.PoppingUp();
        hero.InvisibilityStatus.Add<Canvas>(canvas => (canvas.IsInWorld, canvas.TakesInput) = (true, false));
        hero.DamageRoot.Children.Add(hero.InvisibilityStatus);
    });

    static StateMachine BuildMachine()
    {
        StateMachine machine = new StateMachine("Locomotion", "Attack", "Cast", "Hit", "Bash", "Escape", "Teleport", "Fish", "Gather", "Death")
            .Walk("Locomotion", new("Idle", 0), new("Walk", 1.6f), new("Run", 4), new("Sprint", 8))
            .Go("Death", on: "Death")
            .Go("Locomotion", on: "ToIdle")
            .Go("Attack", on: "Attack")
            .Go("Cast", on: "CastSpell")
            .Go("Bash", on: "Bash")
            .Go("Escape", on: "Escape")
            .Go("Teleport", on: "Teleport")
            .Go("Fish", on: "StartFishing")
            .Go("Gather", on: "CatchFish")
            .Go("Hit", from: "Bash", on: "TakeDamage", when: hero => hero.Progress > 0.35f)
            .Go("Hit", from: "Locomotion", on: "Flinch")
            .Go("Fish", from: "Gather", atEnd: true);
        // Fish, Gather and Death are left out on purpose: Gather ends in Fish, Fish lasts until he
        // walks or is triggered, and Death until "ToIdle", as Begin holds back other triggers.
        foreach (string action in (string[])["Attack", "Cast", "Hit", "Bash", "Escape", "Teleport"])
            machine.Go("Locomotion", from: action, atEnd: true);

        // He never glides: when he walks off, what he was doing ends, but not before a blow has landed.
        foreach (string action in (string[])["Cast", "Hit", "Teleport", "Fish", "Gather"])
            machine.Go("Locomotion", from: action, when: IsWalking);
        // With three targets for a bow, _hasBlowsToDeal stays true until the third shot, and only
        // then may walking end the attack. A bash needs its own limit because its lunge, 0.7 m in
        // 0.12 s, sets "Speed" to about 5.8 and so counts as walking from the start.
        return machine
            .Go("Locomotion", from: "Attack", when: hero => IsWalking(hero) && !hero.Object.FindAbove<PlayerController>()!._hasBlowsToDeal)
            .Go("Locomotion", from: "Bash", when: hero => IsWalking(hero) && hero.Progress > 0.5f);

        static bool IsWalking(Animator hero) => hero.Number("Speed") > 0.5f;
    }
}
