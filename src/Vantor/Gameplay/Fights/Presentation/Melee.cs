namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Arranges the figures of a fight: in a ring around their foe, apart, on the floor, and not before the hero.</summary>
sealed class Melee(Ground? ground)
{
    /// <summary>In metres: the room that the hero or the tiger gets to swing in.</summary>
    const float Elbowroom = 1.05f;

    /// <summary>In metres: the strip of ground before and behind the hero in which a figure would hide him, or he the figure.</summary>
    const float LaneHalfWidth = 1.7f, LaneBefore = 4, LaneBehind = 3;

    /// <summary>Behind him the push is weak, so that a crowd can spill round to his other side.</summary>
    const float BehindMatters = 0.2f;

    /// <summary>The camera looks down at a slant, and bars stand on heads: a metre in depth parts two figures like this much across.</summary>
    const float DepthWorth = 0.6f;

    /// <summary>The share of each error that is made good in a second.</summary>
    const float ElbowRate = 7, RingRate = 7, WallRate = 20, LaneRate = 5, HomeRate = 0.12f;

    readonly List<Footing> _figures = [];
    Vector2 _hero, _depth;

    /// <summary>Starts a frame. <see cref="Add"/> all figures before arranging any.</summary>
    public void Begin(Vector3 hero)
    {
        _figures.Clear();
        (_hero, _depth) = (hero.Flat(), Game.Current.Camera?.Object.Forward.Flat().Unit() ?? Vector2.UnitY);
    }

    public void Add(Footing figure) => _figures.Add(figure);

    /// <param name="foe">The figure keeps the distance to it that the fight has, but leaves it room.</param>
    public void Arrange(Footing figure, Footing? foe)
    {
        Vector2 place = figure.Place.Flat();
        Vector2 drift = Elbow(place - _hero, figure.Radius + Elbowroom) + OutOfLane(place - _hero) - (figure.Aside * HomeRate);
        if (foe != null)
            drift += OntoRing(figure, foe);
        foreach (Footing other in _figures)
            drift += Elbow(place - other.Place.Flat(), figure.Radius + other.Radius);
        figure.Drift(drift.AtMost(Footing.FastestStep) + OutOfWalls(figure));   // However hard the crowd shoves, the wall wins.
    }

    /// <summary>-1 for what is seen to the left of the hero, else 1.</summary>
    public float SideOf(Vector3 place) => MathF.CopySign(1, Vector2.Dot(place.Flat() - _hero, _depth.Right()));

    /// <summary>Keeps an ally, whom the fight has at <paramref name="place"/>, on one side of the hero. Enemies don't push it about.</summary>
    public void KeepBesideHero(Footing ally, Vector3 place, float side)
    {
        Vector2 fromHero = place.Flat() - _hero;
        float room = ally.Snout + Elbowroom, nearness = Math.Clamp(2 - (fromHero.Length() / room), 0, 1);
        Vector2 outwards = _depth.Right() * side;
        ally.DriftTo(outwards * MathF.Max(0, room - Vector2.Dot(fromHero, outwards)) * nearness);
    }

    static Vector2 OntoRing(Footing figure, Footing foe)
    {
        Vector2 outwards = (figure.Place - foe.Place).Flat();
        float ring = MathF.Max((figure.FighterPlace - foe.FighterPlace).Flat().Length(), figure.Snout + Elbowroom);
        return outwards.Unit() * (ring - outwards.Length()) * RingRate;
    }

    Vector2 Elbow(Vector2 away, float room)
    {
        float seen = new Vector2(Vector2.Dot(away, _depth.Right()), Vector2.Dot(away, _depth) * DepthWorth).Length();
        return away.Unit() * MathF.Max(0, room - seen) * ElbowRate;
    }

    Vector2 OutOfLane(Vector2 fromHero)
    {
        float across = Vector2.Dot(fromHero, _depth.Right()), along = Vector2.Dot(fromHero, _depth);
        float within = along < 0 ? Math.Clamp(LaneBefore + along, 0, 1) : Math.Clamp(LaneBehind - along, 0, 1) * BehindMatters;
        return _depth.Right() * MathF.CopySign(MathF.Max(0, LaneHalfWidth - MathF.Abs(across)), across) * within * LaneRate;
    }

    Vector2 OutOfWalls(Footing figure) =>
        ground.OrNull?.Mesh.FindNearest(figure.Place) is { } floor ? (floor - figure.Place).Flat() * WallRate : Vector2.Zero;
}
