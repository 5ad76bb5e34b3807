using Vantor.Gameplay.Avatars;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The few steps that the hero takes without being steered.</summary>
static class Stepping
{
    /// <summary>Goes straight to a goal and turns along a direction meanwhile. The caller makes him kinematic.</summary>
    public static async Task StepAsync(
        this PlayerController hero, Vector3 goal, Vector3 facing, float seconds, float turnSeconds, CancellationToken token)
    {
        SceneObject body = hero.Object;
        (Vector3 from, Quaternion before) = (body.Position, body.Rotation);
        Quaternion after = facing.Flat() == Vector2.Zero ? before : Quaternion.LookAlong(facing with { Y = 0 });
        hero.SetWalkingAnimationSpeed(Vector3.Distance(from, goal) / seconds);
        await Frame.WhenAll(
            body.Animate(new(seconds, Ease.Linear), t => body.Position = Vector3.Lerp(from, goal, t), token, "Step"),
            body.Animate(new(turnSeconds, Ease.Linear), t => body.Rotation = Quaternion.Slerp(before, after, t), token, "Turn"));
        hero.SetWalkingAnimationSpeed(0);
    }
}
