using Vantor.Prototypes.Experiments.Physics;

namespace Vantor.Prototypes.Experiments.Navigation;

/// <summary>Makes the distance joints of its object visible, as a line from it to each connected body.</summary>
public sealed class DistanceJointGizmoDrawer : Component
{
    static readonly Colour Yellow = new(255, 235, 4);

    readonly List<LineView> _lines = [];

    /// <summary>In units of the scene.</summary>
    public float LineWidth { get; set; } = 0.05f;

    protected override void OnLateUpdate()
    {
        ClearLines();
        for (int i = 0, drawn = 0; i < Object.Components.Count; i++)
        {
            if (Object.Components[i] is not DistanceJoint joint)
                continue;
            if (drawn == _lines.Count)
                _lines.Add(NewLine());
            _lines[drawn++].Points.AddRange(Position, joint.ConnectedBody.Position);
        }
    }

    protected override void OnDisable() => ClearLines();

    LineView NewLine() => Object.Child("Joint").Add<LineView>(line => (line.Colour, line.Width) = (Yellow, LineWidth));

    void ClearLines() => _lines.ForEach(static line => line.Points.Clear());
}
