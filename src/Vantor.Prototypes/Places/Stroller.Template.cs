/*
 * Assembles the stroller: walker, camera, lantern, dust, a dressed model with two animators, and a
 * screen that takes clicks. The template fills the private fields that Stroller's updates and
 * WalkTo rely on, so a stroller has to be made through it. Legs follows the speed that OnUpdate
 * reports, while Arms waits for its trigger.
 */
using Vantor.GameData;
using Vantor.Gameplay.Models;
using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Places;

partial class Stroller
{
    const string Hint = "Click, or walk with W A S D. Space swings the sword.";

    /// <summary>
    /// The gap between the two limits stops flicker: at a speed of 0.4 he keeps running if he ran
    /// and keeps standing if he stood.
    /// </summary>
    static readonly StateMachine Legs = new StateMachine("Idle", "Run")
        .Go("Run", from: "Idle", when: legs => legs.Number("Speed") > 0.5f)
        .Go("Idle", from: "Run", when: legs => legs.Number("Speed") < 0.3f);

    static readonly StateMachine Arms = new StateMachine("Rest", "AttackSword")
        .Go("AttackSword", from: "Rest", on: "Attack")
        .Go("Rest", from: "AttackSword", atEnd: true);

    public static readonly Template<Stroller> Template = new("Hero", stroller =>
    {
        SceneObject hero = stroller.Object;
        hero.LocalRotation = Quaternion.LookAlong(new(1, 0, -0.4f));
        stroller._walker = hero.Add<Walker>();
        stroller._camera = hero.Child("Camera").Add<Camera>(camera => camera.FieldOfView = 32);
        PointLight lantern = hero.Child("Lantern", at: new(0, 2.8f, 0)).Add<PointLight>();
        (lantern.Colour, lantern.Strength, lantern.Range, lantern.HasHalo) = (new(255, 150, 80), 1.4f, 6.5f, false);
        hero.Add<ParticleView>(dust => dust.Style = ParticleStyles.Dust);

        Model model = hero.AddModel("hero", machine: Legs);
        model.Layer = LayerNames.PlayerCharacters;
        HeroLook.All[0].Dress(model, "Weapon_Sword", "Weapon_Shield");
        stroller._legs = model.Animator;
        // A second animator on the same model and clips, limited to the upper body, so that he can
        // swing while his legs run.
        stroller._arms = model.Add<Animator>(arms => (arms.Clips, arms.Machine, arms.IsUpperBody) = (model.Info.Clips, Arms, true));
        model.Add<CharacterAnimationEventHandler>().SetAudioEvents(new() { FootStepAudioEvent = "footstep", AttackAudioEvent = "sword_swing" });

        var screen = new Panel
        {
            TakesPointer = true,
            Pressed = _ => stroller.WalkToPointer(),
            Children = { new Label(Hint, Style.Number) { Anchor = Anchor.Bottom, Margin = 36 } },
        };
        screen.Add<Canvas>();
        hero.Children.Add(screen);
    });
}
