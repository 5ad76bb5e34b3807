namespace Vantor.Gameplay.Models;

/// <summary>A light that a model carries, such as the flame of a torch.</summary>
public sealed record ModelLight(float X, float Y, float Z, string Colour, float Strength, float Range, float Flicker);
