namespace Vantor.Gameplay.Models;

/// <summary>The room that a model takes up, and how doors, gates, chests and cages open.</summary>
partial class Model
{
    /// <summary>In metres. Walls that are drawn low, so that the camera looks over them, still block sight like tall ones.</summary>
    const float WallHeight = 4;

    /// <summary>In metres. The camera looks over what is lower.</summary>
    const float HidingHeight = 2.2f;

    static readonly StateMachine Opening = new StateMachine("Idle", "Open", "Opened")
        .Go("Open", from: "Idle", on: "Open")
        .Go("Opened", from: "Open", atEnd: true);

    readonly List<Body> _bodies = [];

    /// <summary>Empty until <see cref="AddBodies"/> was called.</summary>
    public IReadOnlyList<Body> Bodies => _bodies;

    public bool CanOpen => Info.Clips.ContainsKey("Open");

    /// <summary>Gives the model its bodies: solid ones stop walkers, the others are there to be touched and clicked.</summary>
    public Model AddBodies(bool areSolid = true)
    {
        float height = Info.Name.EndsWith("_low", StringComparison.Ordinal) ? WallHeight : Info.Height;
        View.GivesWay = areSolid && Info.Height > HidingHeight;
        foreach (ModelBody shape in Info.Bodies)
        {
            _bodies.Add(Add<Body>(body =>
            {
                body.Size = new(shape.Size.X, height, shape.Size.Y);
                body.Offset = new(shape.X, 0, shape.Z);
                (body.IsRound, body.IsSolid) = (shape.IsRound, areSolid);
            }));
        }
        return this;
    }

    /// <summary>Swings open and stays so. The way through a door or gate is free at once; the task ends with the clip.</summary>
    public async Task Open(CancellationToken token)
    {
        Animator.Trigger("Open");
        for (int i = 0; i < _bodies.Count; i++)
            _bodies[i].IsEnabled &= !Info.Bodies[i].Opens;
        await Frame.Until(() => !IsActiveInWorld || Animator.State == "Opened", token);
    }
}
