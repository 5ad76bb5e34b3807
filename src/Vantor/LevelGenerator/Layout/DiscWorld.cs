using System.Runtime.InteropServices;

namespace Vantor.LevelGenerator.Layout;

/// <summary>
/// All the physics that a layout needs: discs that push each other away, and stiff rods between them.
/// A level takes thousands of steps, and a hard one a hundred thousand, so a step allocates nothing and finds contacts only once.
/// </summary>
sealed class DiscWorld
{
    /// <summary>How far one push may move a pair: discs that were born on top of each other slide apart, and don't leap over others.</summary>
    const float LongestPush = 1;

    /// <summary>The share of an overlap that one push undoes.</summary>
    const float Firmness = 0.5f;

    readonly List<Disc> _discs = [];
    readonly List<Rod> _rods = [];
    readonly List<(Disc A, Disc B)> _contacts = [];

    public void Add(Disc disc) => _discs.Add(disc);

    public void Add(Rod rod) => _rods.Add(rod);

    /// <summary>Speeds are settled first, then places. What is pushed into place gains no speed by it.</summary>
    public void Step(float seconds)
    {
        FindContacts();
        foreach (Disc disc in _discs)
            disc.Velocity += disc.Force * (seconds * disc.Mobility);
        foreach (Rod rod in _rods)
            Brake(rod.A, rod.B, mayPart: false);
        foreach ((Disc a, Disc b) in _contacts)
            Brake(a, b, mayPart: true);

        foreach (Disc disc in _discs)
            disc.Position += disc.Velocity * seconds;
        foreach ((Disc a, Disc b) in _contacts)
            Push(a, b, Firmness * MathF.Max(a.Radius + b.Radius - Vector2.Distance(a.Position, b.Position), 0));
        foreach (Rod rod in _rods)
            Push(rod.A, rod.B, rod.Length - Vector2.Distance(rod.A.Position, rod.B.Position));
    }

    void FindContacts()
    {
        _contacts.Clear();
        ReadOnlySpan<Disc> discs = CollectionsMarshal.AsSpan(_discs);
        for (int i = 1; i < discs.Length; i++)
        {
            Disc a = discs[i];
            foreach (Disc b in discs[..i])
            {
                float x = a.Position.X - b.Position.X, y = a.Position.Y - b.Position.Y, reach = a.Radius + b.Radius;
                if ((x * x) + (y * y) < reach * reach)
                    _contacts.Add((a, b));
            }
        }
    }

    /// <summary>Takes away the speed at which two discs near each other, and perhaps also that at which they part.</summary>
    static void Brake(Disc a, Disc b, bool mayPart)
    {
        Vector2 line = Direction(a, b);
        float parting = Vector2.Dot(b.Velocity - a.Velocity, line);
        if (mayPart && parting > 0)
            return;
        Vector2 change = line * (parting / (a.Mobility + b.Mobility));
        a.Velocity += change * a.Mobility;
        b.Velocity -= change * b.Mobility;
    }

    static void Push(Disc a, Disc b, float apart)
    {
        Vector2 change = Direction(a, b) * (Math.Clamp(apart, -LongestPush, LongestPush) / (a.Mobility + b.Mobility));
        a.Position -= change * a.Mobility;
        b.Position += change * b.Mobility;
    }

    /// <summary>Two discs with the same middle part along x: an exit that is born on the start feels no other push.</summary>
    static Vector2 Direction(Disc from, Disc to)
    {
        Vector2 way = to.Position - from.Position;
        float length = way.Length();
        return length > 1e-4f ? way / length : -Vector2.UnitX;
    }
}
