/*
 * Builds floors, walls, doors and clutter as plain footprints, from which tests make their meshes.
 * The constructor and Anywhere draw from the same Random, so a seed repeats a run only if the
 * calls come in the same order.
 */
namespace Engine.Tests;

/// <summary>A square of rooms, ten metres each, with a doorway in every inner wall and clutter all over. A seed gives one warren.</summary>
sealed class Warren
{
    const float Room = 10, Doorway = 2.6f, Thickness = 0.4f;

    readonly Random _random;
    readonly float _size;

    public Warren(int seed, int rooms, int clutterPerRoom)
    {
        (_random, _size) = (new(seed), rooms * Room);
        for (int i = 0; i < rooms * rooms; i++)
        {
            Vector2 corner = new Vector2(i % rooms, i / rooms) * Room;
            Floors.Add(new(corner, corner + new Vector2(Room)));
            // Each room adds just its west and south walls, so that neighbours don't double them;
            // at the outer edge the floor simply ends. Two by two rooms get four walls.
            if (corner.X > 0)
                AddWall(corner, Vector2.UnitY, yaw: MathF.PI / 2);
            if (corner.Y > 0)
                AddWall(corner, Vector2.UnitX, yaw: 0);
            for (int j = 0; j < clutterPerRoom; j++)
                Obstacles.Add(j % 2 == 0 ? Footprint.Disc(Anywhere(), Between(0.1f, 0.7f)) : Footprint.Box(Anywhere(), 0.6f, 1.8f, Between(0, 7)));
        }
    }

    public List<Area> Floors { get; } = [];

    public List<Footprint> Obstacles { get; } = [];

    /// <summary>What would close each doorway.</summary>
    public List<Footprint> Doors { get; } = [];

    public Vector3 Anywhere() => new(Between(0, _size), 0, Between(0, _size));

    float Between(float least, float most) => float.Lerp(least, most, _random.NextSingle());

    void AddWall(Vector2 start, Vector2 along, float yaw)
    {
        // Next excludes its upper bound, so the doorway starts at 1 to 6 and ends at 8.6 at most,
        // which leaves wall on both sides. A start at 3 gives wall from 0 to 3, a door to 5.6 and
        // wall to 10.
        float door = _random.Next(1, 7);
        Obstacles.Add(Piece(0, door));
        Doors.Add(Piece(door, door + Doorway));
        Obstacles.Add(Piece(door + Doorway, Room));

        Footprint Piece(float from, float to) => new(start + (along * (from + to) / 2), new(to - from, Thickness), yaw, IsRound: false);
    }
}
