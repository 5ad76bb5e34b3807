namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A vector of floats on the wire.</summary>
sealed class VectorJsonConverter : XyJsonConverter<Vector2, float>
{
    protected override (float X, float Y) Split(Vector2 vector) => (vector.X, vector.Y);

    protected override Vector2 Join(float x, float y) => new(x, y);
}
