/*
 * Breaks props on contact: OnCreate makes the object's body report touches, and OnUpdate hangs the
 * object under the walking hero, so that its forward direction gives the push.
 */
using Vantor.Gameplay.Avatars;

namespace Vantor.Gameplay.Props;

/// <summary>Attaches itself to the hero, and smashes every <see cref="Breakable"/> that he walks into.</summary>
public sealed class BreakablePusher : Component
{
    public float PushStrength { get; set; } = 1;

    protected override void OnCreate()
    {
        Body reach = Object.Get<Body>() ?? Object.Add<Body>(body => body.IsRound = true);
        (reach.Touches, reach.Met) = (true, met => met.Object.Get<Breakable>()?.Break(Object.Forward, PushStrength));
    }

    protected override void OnUpdate()
    {
        // Under a PlayerController the work is done; while no hero walks, the next frame tries
        // again.
        if (Object.Parent?.Get<PlayerController>() != null || PlayerController.Walking is not { } hero)
            return;
        hero.Object.Children.Add(Object);
        (Object.LocalPosition, Object.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }
}
