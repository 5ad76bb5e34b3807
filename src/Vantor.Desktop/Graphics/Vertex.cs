namespace Vantor.Desktop.Graphics;

/// <summary>One corner of a triangle, laid out as the shaders read it.</summary>
/// <param name="Swell">The normal averaged over the faces that meet here: the outline grows along it.</param>
/// <param name="Paint">Its alpha is 1 minus the glow.</param>
/// <param name="Bones">The numbers of four bones, a byte each.</param>
/// <param name="Weights">How much each of them counts, a byte each.</param>
readonly record struct Vertex(Vector3 Point, Direction Normal, Direction Swell, Colour Paint, uint Bones, uint Weights);
