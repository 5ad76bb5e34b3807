using CorvaneCore.SystemExtensions;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Places the contents of a room. A chain is a thing by itself, or a fight with what it guards.</summary>
partial class EncounterPlacement
{
    const int Tries = 40, CorridorTries = 5;
    const float WaypointRange = 5;

    /// <summary>In metres. A fountain's basin is the widest thing that an encounter puts on the floor.</summary>
    const float BasinRadius = 1.2f;

    /// <summary>In cells.</summary>
    const float ChestFromWall = 0.4f, AltarFromWall = 0.55f;

    /// <summary>The middles of the fountains so far.</summary>
    readonly List<Vector3> _basins = [];

    List<(Area Area, float Height)> PlacementAreas =>
        field ??= [.. objects.FindAll<EncounterPlacementArea>().Select(marker => (OnGrid(marker), marker.Position.Y))];

    void AddSubNodes()
    {
        IEnumerable<Chain> chains = node.SubNodes
            .Select((head, index) => new Chain([.. head.Chain().Where(IsThere)], index))
            .Where(chain => chain.Members.Count > 0);
        foreach (Chain chain in chains.OrderBy(chain => GetNodePriority(chain.Head)))
            Place(chain);

        // Where no enemy was weak enough for a fight, what it should have guarded stands alone.
        bool IsThere(LevelGraphSubNode member) => member.Type != SubNodeType.OptionalEnemy || !builder.IsEmptyFight(member);
    }

    void Place(Chain chain)
    {
        float range = chain.Members.Max(GetAggroRange), radius = range / _tileSize;
        bool hasChest = chain.Members.Find(member => member.Type == SubNodeType.Treasure) is { } treasure && builder.IsChest(treasure);
        float? fromWall = hasChest ? ChestFromWall : chain.Has(SubNodeType.Altar) ? AltarFromWall : null;
        float clearance = chain.Head switch
        {
            SubNodeType.Item or SubNodeType.SupportItem => 1,
            SubNodeType.Treasure when fromWall is null => 1,
            SubNodeType.Teleporter => 1.5f,
            _ => range,
        };
        Spot spot = chain.Head == SubNodeType.Teleporter && node.Type == NodeType.Start
            ? At(room.RoomDimensions.Center, Vector2.UnitY)
            : FindBestSpot(clearance, attempt => fromWall is { } offset ? AlongWall(offset, radius, attempt) : Inside(chain, radius, attempt));

        int count = chain.Members.Count;
        float step = range / count;
        foreach ((int i, LevelGraphSubNode member) in chain.Members.Index())
        {
            // The first one stands in front. At a wall, the last one has the spot itself.
            int stepsAhead = fromWall is null || count == 1 ? -i : i == 0 ? 1 : count - 1 - i;
            Spot place = spot with { Position = spot.Position + (spot.Facing * step * stepsAhead) };
            if (stepsAhead < 0 && member.Type != SubNodeType.Pet && IsTaken(place))
                place = FindFreePlaceAt(spot, step);
            EncounterContainer encounter = builder.CreateContent(member, $"EncounterContainer({chain.Head}).{i}", place, i == 0 ? range : 0.9f * step);
            if (member.Type == SubNodeType.Fountain)
                _basins.Add(place.Position);
            KeepOutOfBasins(encounter.Object.FindAll<EnemyNode>());
            MakeWayFor(encounter);
        }
        Reserve(spot.Position, clearance, range);
    }

    /// <summary>In a full room a fight may surround the fountain: then nobody waits in the water.</summary>
    void KeepOutOfBasins(IEnumerable<EnemyNode> enemies)
    {
        foreach ((EnemyNode enemy, Vector3 basin) in enemies.SelectMany(_ => _basins, (enemy, basin) => (enemy, basin)))
        {
            Vector2 way = (enemy.Position - basin).Flat();
            if (way.Length() < BasinRadius + EnemyRoom)
                enemy.Position = basin + ((way == Vector2.Zero ? Vector2.UnitY : way.Unit()) * (BasinRadius + EnemyRoom)).Raised();
        }
    }

    bool IsTaken(Spot spot) => _placed.Exists(other => Vector2.Distance(other.Position.Flat(), spot.Position.Flat()) < BasinRadius);

    /// <summary>At the feet of its guards a prize can still be reached. Where even that is taken, it lies as near to them as it can.</summary>
    Spot FindFreePlaceAt(Spot guards, float step)
    {
        Area floor = room.RoomDimensions.ToArea().Grow(-ChestFromWall / 2);
        IEnumerable<Spot> around =
            from distance in new[] { step, BasinRadius + step }
            from eighth in Enumerable.Range(0, 8)
            let position = guards.Position + Vector3.Transform(guards.Facing * distance, Quaternion.TurnByDegrees(45 * eighth))
            where floor.Contains(position.Flat() / _tileSize)
            select guards with { Position = position };
        return around.Prepend(guards).FirstOrDefault(place => !IsTaken(place), guards);
    }

    /// <summary>The first try that keeps clear of all others, or else the one that is farthest from its nearest neighbour.</summary>
    Spot FindBestSpot(float clearance, Func<int, Spot> tryOne)
    {
        (Spot best, float bestScore) = (default, 0);
        for (int attempt = 0; attempt < Tries; attempt++)
        {
            Spot spot = tryOne(attempt);
            float score = _placed.Select(other => DistanceTo(other.Position)).DefaultIfEmpty(float.MaxValue).Min();
            if (score > bestScore || bestScore == 0)
                (best, bestScore) = (spot, score);
            if (_placed.TrueForAll(other => DistanceTo(other.Position) >= clearance + other.Radius))
                break;

            float DistanceTo(Vector3 other) => Vector2.Distance(spot.Position.Flat(), other.Flat());
        }
        return best;
    }

    Spot Inside(Chain chain, float radius, int attempt)
    {
        float shrink = 1 - (0.03f * (attempt / 5));
        DungeonRoom where = attempt < CorridorTries && MayLieInCorridor(chain) ? room.ParentRoom! : room;
        (Area bounds, float height) = (where.RoomDimensions.ToArea(), 0);
        if (PlacementAreas.Count > 0)
        {
            var roomy = PlacementAreas.FindAll(place => ShorterSide(place.Area) > 2 * radius * shrink);
            (bounds, height) = (roomy.Count > 0 ? roomy : PlacementAreas).RandomPick(random);
        }

        bool wantsMiddle = chain.Has(SubNodeType.Fountain) || chain.Has(SubNodeType.Pet)
            || (chain.Has(SubNodeType.Teleporter) && PlacementAreas.Count > 0);
        float fromSides = wantsMiddle ? shrink * ShorterSide(bounds) / 2 : radius;
        Vector2 point = AreaSampling.GetRandomPointInsideBounds(bounds, Furnished, random, fromSides, fromReserved: radius);
        return At(point, chain.Has(SubNodeType.OptionalEnemy) ? ExitPoint - point : Vector2.UnitY, height);
    }

    /// <summary>A quiet room's second find may lie on the way to it, as a lure.</summary>
    bool MayLieInCorridor(Chain chain) =>
        node.Type == NodeType.Empty && room.ParentRoom is { IsCorridor: true }
        && chain is { Index: > 0, Head: SubNodeType.SupportItem or SubNodeType.Treasure };

    /// <summary>With its back to a wall, away from doors and furniture; each candidate is less choosy than the one before.</summary>
    Spot AlongWall(float offset, float radius, int attempt)
    {
        Area rect = room.RoomDimensions.ToArea();
        if (PlacementAreas.Count > 0)
            offset += MathF.Max(0, PlacementAreas.Min(place => GapToSides(place.Area))) + (0.03f * ((attempt / 5) + 1));
        Area inner = rect.Grow(-offset);
        List<Area> reserved = [.. Furnished, .. room.Exits.Select(exit => GridRect.Around([exit.Tile, exit.Tile + exit.Direction]).ToArea())];

        for (int candidate = 0; ; candidate++)
        {
            int side = random.Next(0, 4);
            Vector2 along = Vector2.Lerp(inner.Min + new Vector2(radius), inner.Max - new Vector2(radius), (float)random.NextDouble());
            (Vector2 point, Vector2 facing) = side switch
            {
                0 => (along with { X = inner.Min.X }, Vector2.UnitX),
                1 => (along with { Y = inner.Min.Y }, Vector2.UnitY),
                2 => (along with { X = inner.Max.X }, -Vector2.UnitX),
                _ => (along with { Y = inner.Max.Y }, -Vector2.UnitY),
            };
            float? height = FloorHeightAt(point, radius);
            float margin = radius * (1 - (0.025f * candidate));
            if (candidate == Tries - 1 || (height is not null && !reserved.Exists(area => area.Grow(margin).Contains(point))))
                return At(point, facing, height ?? 0);
        }

        float GapToSides(Area area)
        {
            Vector2 gaps = Vector2.Min(area.Min - rect.Min, rect.Max - area.Max);
            return MathF.Min(gaps.X, gaps.Y);
        }
    }

    /// <summary>Null where the room's placement areas don't let an encounter of that radius stand.</summary>
    float? FloorHeightAt(Vector2 point, float radius) => PlacementAreas.Count == 0
        ? 0
        : PlacementAreas.Where(place => place.Area.Grow(-radius / 2).Contains(point)).Select(place => (float?)place.Height).FirstOrDefault();

    float GetAggroRange(LevelGraphSubNode subNode) => subNode.Type switch
    {
        SubNodeType.OptionalEnemy => _ranges.AggroRangeOptionalFight,
        SubNodeType.Fountain => _ranges.AggroRangeFountain,
        SubNodeType.Teleporter => WaypointRange,
        SubNodeType.Pet => _ranges.AggroRangePet,
        _ => _ranges.AggroRangeTreasure,
    };

    /// <summary>What needs most room chooses first.</summary>
    static int GetNodePriority(SubNodeType type) => type switch
    {
        SubNodeType.Fountain or SubNodeType.Teleporter => -2,
        SubNodeType.OptionalEnemy or SubNodeType.Altar => -1,
        _ => 0,
    };

    static float ShorterSide(Area area) => MathF.Min(area.Size.X, area.Size.Y);

    /// <param name="Index">Its place among the node's sub-nodes.</param>
    sealed record Chain(List<LevelGraphSubNode> Members, int Index)
    {
        public SubNodeType Head => Members[0].Type;

        public bool Has(SubNodeType type) => Members.Exists(member => member.Type == type);
    }
}
