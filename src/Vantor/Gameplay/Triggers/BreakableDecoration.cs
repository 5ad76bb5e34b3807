using CorvaneCore.Random;
using Vantor.Audio;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Triggers;

/// <summary>A crate, barrel or urn that bursts when the hero runs into it. Its pieces fly the way he was going, and sink away later.</summary>
public sealed class BreakableDecoration : Component, IPlayerTriggeredObject
{
    const int PieceCount = 4;
    const float FlightSeconds = 0.5f, PieceScale = 0.45f;

    /// <summary>How far a piece flies for each metre per second that it is given.</summary>
    const float Carry = 0.14f;

    static readonly Motion Sinking = new(1, Ease.In, Delay: 9);

    Model _intact = null!;
    SceneObject _broken = null!;
    Body _body = null!;

    /// <param name="model">Such as "crate"; an urn leaves clay behind, all else wood.</param>
    public static Template<BreakableDecoration> TemplateFor(string model) => new(model, prop =>
    {
        prop._intact = prop.Object.AddModel(model);
        prop._body = prop.Object.Add<Body>(body => (body.Size, body.IsRound) = (prop._intact.Info.Max - prop._intact.Info.Min, true));
        prop._broken = prop.Object.Child("Pieces");
        prop._broken.IsActive = false;
        for (int i = 0; i < PieceCount; i++)
            prop._broken.AddModel(model == "urn" ? "broken_clay" : "broken_wood", turn: 360f * i / PieceCount, scale: i == 0 ? 1 : PieceScale);
    });

    public void OnPlayerInteract(Vector3 source, Vector3 direction, float force)
    {
        (_intact.IsActive, _broken.IsActive, _body.IsEnabled) = (false, true, false);
        VantorAudio.HandleAudioEvent("bash", Object);
        Object.Spawn(EncounterLooks.Dust, Position);
        NavigationMesh ground = Game.World.Find<Ground>()!.Mesh;
        Vector3 ahead = direction.Flat().Unit().Raised();
        Vector3 aside = Vector3.Cross(Vector3.UnitY, ahead);
        foreach (SceneObject piece in _broken.Children.Skip(1))
        {
            float push = (StaticRandom.Shared.NextSingle() + 1) * force;
            Vector3 aim = Position + ((ahead + (aside * (StaticRandom.Shared.NextSingle() - 0.5f))) * push * Carry);
            Throw(piece, (ground.CanWalkStraight(source, aim, out Vector3 wall) ? aim : wall) - Position);
        }
        Run(async token =>
        {
            await _broken.MoveTo(new(0, -0.3f, 0), Sinking, token);
            _broken.IsActive = false;
        });
    }

    void Throw(SceneObject piece, Vector3 way)
    {
        Vector3 start = piece.Position;
        piece.Animate(new(FlightSeconds, Ease.Linear), t => piece.Position = start + (way * t) + new Vector3(0, way.Length() * 2 * t * (1 - t), 0))
            .Drop(this);
    }
}
