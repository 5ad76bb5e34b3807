namespace Vantor.Desktop.Stages;

/// <summary>A point light as it burns in one frame.</summary>
readonly record struct Lamp(Vector3 Place, Vector3 Light, float Range, bool HasHalo);
