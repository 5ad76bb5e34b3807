using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>Draws the edge of its object's box, and the circle of its body if that is one: rooms that touch would else look like one.</summary>
sealed class RoomOutline : Component
{
    const int CircleSteps = 40;
    const float Width = 0.22f;

    static readonly Vector2[] Corners = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(0.5f, 0.5f), new(-0.5f, 0.5f)];

    LineView _edge = null!, _circle = null!;   // from its creation

    public Colour Colour { get; set; } = Colour.White;

    protected override void OnCreate()
    {
        _edge = Object.Add<LineView>(line => (line.Colour, line.Width) = (Colour, Width));
        _circle = Object.Add<LineView>(line => (line.Colour, line.Width) = (Colour.WithAlpha(0.45f), Width));
    }

    protected override void OnLateUpdate()
    {
        _edge.Points.Clear();
        for (int side = 0; side < Corners.Length; side++)   // each corner twice, which keeps it sharp
            _edge.Points.AddRange(Corner(side), Corner((side + 1) % Corners.Length));

        _circle.Points.Clear();
        if (Object.Get<PlaneBody>()?.ScaledRadius is not { } radius)
            return;
        for (int step = 0; step <= CircleSteps; step++)
        {
            (float sine, float cosine) = MathF.SinCos(MathF.Tau * step / CircleSteps);
            _circle.Points.Add(Position + (new Vector3(cosine, sine, 0) * radius));
        }
    }

    Vector3 Corner(int index) => Position + (new Vector3(Corners[index], 0) * Object.Scale);
}
