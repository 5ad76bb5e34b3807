/*
 * Runs three small interaction demos, listed in All as named test scenes. The first two start an
 * async loop and hand its task to Drop with the scene, while the portrait scene is set up in one
 * synchronous go. RaceAsync keeps racing two presses against AnswerLateAsync and writes the winner
 * into a caption. TurnAvatarAsync waits for one drag and then follows the pointer frame by frame.
 * Their waits take the scene's token.
 */
using CorvaneCore.Logging;
using Vantor.Gameplay;
using Vantor.Interface.Kit;
using Vantor.Prototypes.Interface;

namespace Vantor.Prototypes.Screens;

/// <summary>Three things that screens are made of, each alone: waiting for the first of several inputs, a drag, and a live portrait.</summary>
public static class MechanismScenes
{
    /// <summary>
    /// The minus sign sets the direction of the turn: a drag of 100 pixels to the right turns the
    /// avatar by -50 degrees.
    /// </summary>
    const float DegreesPerPixel = -0.5f, SecondsPerHour = 3600;

    static readonly ILogger RaceLog = LogManager.GetLogger("PopupTest");

    public static IEnumerable<TestScene> All =>
    [
        new("PopupTest", scene => RaceAsync(scene).Drop(scene)),
        new("AvatarSelectionTest", scene => TurnAvatarAsync(scene).Drop(scene)),
        new("PortraitRendererTest", ShowPortrait),
    ];

    static Label Caption(string text) => new(text, Style.Number) { Anchor = Anchor.Bottom, Margin = Theme.Far, IgnoresPointer = true };

    static async Task RaceAsync(Scene scene)
    {
        var image = new Icon("chest", 300) { Name = "Image", Anchor = Anchor.Centre, TakesPointer = true };
        Label verdict = Caption("Click the chest, click beside it, or wait an hour.");
        Panel background = KitScenes.Sheet(scene, image);
        background.Children.Add(verdict);
        while (true)
        {
            // Declared inside the loop, so a new round starts again from 0.
            int answer = 0;
            RaceLog.LogTrace("WhenAny...");
            // WhenAny yields the index of the winner, not its result, so the third entrant stores
            // its number in answer on the way. Index 0 is the background, 1 the chest, and
            // anything else the late answer, which reads "myTask: 42".
            int first = await Frame.WhenAny(scene.Token, background.NextPress, image.NextPress, async token => answer = await AnswerLateAsync(token));
            RaceLog.LogTrace("...done");
            verdict.Text = first switch { 0 => "rectTransformTask", 1 => "imageTask", _ => $"myTask: {answer}" };
            RaceLog.LogTrace(verdict.Text);
        }
    }

    static async Task<int> AnswerLateAsync(CancellationToken token)
    {
        await Frame.Delay(SecondsPerHour, token);
        return 42;
    }

    /// <summary>Only the first drag turns him.</summary>
    static async Task TurnAvatarAsync(Scene scene)
    {
        SceneObject avatar = scene.Create(Prefabs.Instance.PlayerControllers[0]).Object;
        SceneObject eye = scene.Child("Camera", new(0, 1.3f, 4.5f));
        // The vector from the eye to the point one unit above the origin, so the camera looks
        // slightly down from its height of 1.3.
        eye.LocalRotation = Quaternion.LookAlong(Vector3.UnitY - eye.LocalPosition);
        eye.Add<Camera>(camera => camera.FieldOfView = 32);
        scene.Add<Atmosphere>(air => air.Mood = Mood.Town);
        Panel foreground = scene.Put(new Panel { TakesPointer = true, Children = { Caption("Drag to turn him.") } }.OnCanvas(CanvasOrder.Hud));

        await foreground.NextDrag(scene.Token);
        // previousX starts where the pointer is once the drag is recognised, so the avatar doesn't
        // jump by the distance covered before that. Waiting for the next frame in the loop's last
        // clause gives one turn per frame, and releasing the pointer ends the method.
        for (float previousX = scene.Game.Pointer.Position.X; scene.Game.Pointer.IsDown; await Frame.Next(scene.Token))
        {
            float x = scene.Game.Pointer.Position.X;
            avatar.LocalRotation *= Quaternion.TurnByDegrees((x - previousX) * DegreesPerPixel);
            previousX = x;
        }
    }

    static void ShowPortrait(Scene scene)
    {
        var target = new Picture { Width = 800, Height = 800, Anchor = Anchor.Centre };
        KitScenes.Sheet(scene, target);
        scene.Create(Prefabs.Instance.CharacterPortraitRenderer).InitialiseWithRawImageTarget(target, Prefabs.Instance.PlayerControllers[0]);
    }
}
