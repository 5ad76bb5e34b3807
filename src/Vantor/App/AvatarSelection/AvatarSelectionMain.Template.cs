/*
 * Builds what the player sees while he chooses his hero: the town as a backdrop, the hero models
 * on one spot, and a window with three rows of options. Build creates the backdrop first and then
 * the template, which calls AddStage and AddWindow on the new component. Both leave their results
 * in fields that the choosing logic uses later: the models, the glitter, the options and the
 * confirm button.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Town;
using Vantor.Gameplay.Town.Plan;
using Vantor.Interface.Kit;

namespace Vantor.App.AvatarSelection;

partial class AvatarSelectionMain
{
    /// <summary>
    /// Cheer starts the victory pose, and the way back to Idle opens when more than 95% of it has
    /// played, so nobody has to end it.
    /// </summary>
    static readonly StateMachine Posing = new StateMachine("Idle", "Victory")
        .Go("Victory", on: "Cheer")
        .Go("Idle", from: "Victory", when: animator => animator.Progress > 0.95f);

    /// <summary>In the town's square, with the tower behind him.</summary>
    static readonly Spot Stage = new() { X = -5.5f, Y = 2, Turn = -44 };

    /// <summary>
    /// The camera stands at Onlooker and looks at Focus, which lies beside the hero's own spot.
    /// </summary>
    static readonly Spot Onlooker = new() { X = -2, Y = -2.6f }, Focus = new() { X = -4.7f, Y = 2.6f };

    static readonly Template<AvatarSelectionMain> Template = new("Choice of the hero", screen =>
    {
        screen.Object.Add<PlayMusic>(music => music.MusicId = VantorAudio.MusicAvatarSelection);
        screen.AddStage();
        screen.AddWindow();
    });

    /// <summary>
    /// An option's place in its array is the value that gets chosen, so it must agree with the
    /// index that picks its image. Both NewRow and the weights in AvatarIndex count on exactly two
    /// options in each array.
    /// </summary>
    readonly AvatarOption[] _bodies = [new("Body", 0, Key.Digit1), new("Body", 1, Key.Digit2)];
    readonly AvatarOption[] _clothes = [new("Clothes", 0, Key.Digit3), new("Clothes", 1, Key.Digit4)];
    readonly AvatarOption[] _skinTones = [new("Skin", 0, Key.Digit5), new("Skin", 1, Key.Digit6)];

    // Not Space: a player who hurries through the intro with it must not choose by accident.
    readonly PushButton _confirmButton = new("That's me", Tone.Gold)
    {
        Name = "Confirm",
        Key = Key.Enter,
        Repeats = Repeats.Barred,
        MinWidth = 400,
        Height = 80,
        Label = { Style = Style.Button.At(30) },
    };

    Model[] _playerCharacters = [];
    ParticleView _glitter = null!;

    public static void Build(Scene scene)
    {
        TownScene.BuildBackdrop(scene);
        scene.Create(Template);
        scene.Create(Curtain.Template);
    }

    static Row NewRow(string name, AvatarOption[] options) => new()
    {
        Spacing = Theme.Far,
        Padding = new(Theme.Gap, Theme.Near),
        Children = { new Label(name, Style.Heading.At(30)) { Grow = 1 }, options[0], options[1] },
    };

    void AddStage()
    {
        // All models stand on the same spot, and UpdateView leaves only one active. Their order is
        // that of HeroLook.All and must match AvatarIndex, which is used as the index into this
        // array.
        _playerCharacters = [.. HeroLook.All.Select(look =>
        {
            Model hero = Object.AddModel("hero", Stage.Position, Stage.Yaw, machine: Posing);
            look.Dress(hero);
            return hero;
        })];
        // With a density of 0 it gives off nothing by itself; Cheer asks for the bursts.
        _glitter = Object.Child("Glitter", Stage.Position with { Y = 1 })
            .Add<ParticleView>(view => (view.Style, view.Density) = (ParticleStyles.Glitter, 0));
        // The light hangs 40% of the way from the hero to the camera, at a height of 2.2, so it
        // falls on the side that the player sees.
        Object.Child("Light", Vector3.Lerp(Stage.Position, Onlooker.Position, 0.4f) with { Y = 2.2f })
            .Add<PointLight>(light => (light.Colour, light.Strength, light.Range, light.HasHalo) = (Theme.Parchment, 1.6f, 6, false));

        SceneObject eye = Object.Child("Camera", Onlooker.Position with { Y = 1.7f });
        // Target minus eye gives the direction. It drops from 1.7 to 1.2, so the camera looks
        // slightly down.
        eye.LocalRotation = Quaternion.LookAlong((Focus.Position with { Y = 1.2f }) - eye.LocalPosition);
        eye.Add<Camera>(camera => camera.FieldOfView = 32);
    }

    void AddWindow()
    {
        var window = new Window(WindowSize.Small with { Width = 680, Height = null }, "Hello, Somebody", canClose: false)
        {
            Anchor = Anchor.Right,
            Body = { Children = { NewRow("Body", _bodies), new Divider(), NewRow("Clothes", _clothes), new Divider(), NewRow("Skin", _skinTones) } },
            Footer = { Children = { _confirmButton } },
        };
        // The window keeps to the right edge of a centred panel 1760 wide, not to the edge of the
        // canvas, so it stays near the hero on a wide screen.
        Object.Put(new Panel { Children = { new Panel { Anchor = new(Align.Centre, Align.Fill), Width = 1760, Children = { window.PoppingUp() } } } }
            .OnCanvas(CanvasOrder.Hud));
    }
}
