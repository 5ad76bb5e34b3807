namespace Vantor.Gameplay.Encounters;

/// <summary>Turns its object once, so that the player looks into a chest or a portal and not at its back, however the level lies.</summary>
public sealed class TurnedToCamera : Component
{
    /// <summary>A generated level is there before its camera.</summary>
    protected override void OnStart() => Run(async token =>
    {
        await Frame.Until(() => Game.Camera != null, token);
        Object.FaceTowards(Position - Game.Camera!.Object.Forward);
    });
}
