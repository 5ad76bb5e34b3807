namespace Vantor.Gameplay.Models;

/// <summary>A part of a model that stops a walker, from the ground to the model's top.</summary>
/// <param name="Shape">"box", "disc" or, for creatures, "capsule".</param>
/// <param name="Opens">It is the leaf of a door or gate, and goes when that opens.</param>
public sealed record ModelBody(string Shape, float X, float Z, float Width, float Length, float Radius, bool Opens)
{
    public bool IsRound => Shape != "box";

    /// <summary>Width along x and length along z.</summary>
    public Vector2 Size => IsRound ? new(2 * Radius) : new(Width, Length);
}
