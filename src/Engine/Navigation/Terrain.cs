/*
 * Splits the level along x into strips four metres wide, and each strip keeps the blockers that
 * reach into it and the patches cut from between them. Adding or removing an obstacle only changes
 * the blocker lists and marks the strips stale. Refresh then cuts the stale strips, sews them to
 * their neighbours and numbers the regions anew. Reading the patches or asking for the nearest
 * point refreshes first, while FreeShare reads the blockers directly and needs no cut.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The walkable ground as patches in strips. Changes are only noted; the next question has the strips cut that they touched.</summary>
sealed class Terrain
{
    const float StripWidth = 4;

    readonly float _walkerRadius;
    readonly Area _bounds;
    readonly Strip[] _strips;
    bool _isStale = true;

    public Terrain(float walkerRadius, Area bounds, IReadOnlyCollection<Area> floors)
    {
        (_walkerRadius, _bounds) = (walkerRadius, bounds);
        float west = MathF.Floor(bounds.Min.X);
        // One more than the whole strips that fit, so the last reaches past the bounds: from 0.5
        // to 8, west is 0 and three strips run to 12.
        int count = (int)((bounds.Max.X - west) / StripWidth) + 1;
        // A strip's east and the next one's west come from the same sum, so they are exactly
        // equal, as Sew needs when it compares them with ==.
        _strips = [.. Enumerable.Range(0, count).Select(i => new Strip(west + (i * StripWidth), west + ((i + 1) * StripWidth), bounds))];
        foreach (Area hole in HolesBetween(floors, bounds.Grow(StripWidth + 1)))
            Block(new(hole.Centre, hole.Size, Yaw: 0, IsRound: false));
    }

    public IEnumerable<Patch> Patches
    {
        get
        {
            Refresh();
            // This is lazy: the refresh happens when the property is read, so finish the
            // enumeration before changing obstacles.
            return _strips.SelectMany(strip => strip.Patches, (_, each) => each.Patch);
        }
    }

    public void Add(Footprint obstacle)
    {
        if (IsNearFloors(obstacle))
            Block(obstacle);
    }

    public void Remove(Footprint obstacle)
    {
        // The same test as in Add, so an obstacle that was ignored there is ignored here too
        // instead of raising the exception below.
        if (!IsNearFloors(obstacle))
            return;
        foreach (Strip strip in StripsOver(new Blocker(obstacle, _walkerRadius).Bounds))
        {
            Blocker found = strip.Blockers.Find(blocker => blocker.Footprint == obstacle)
                ?? throw new ArgumentException($"{obstacle} was never added.");
            strip.Blockers.Remove(found);
            _isStale = strip.IsStale = true;
        }
    }

    /// <summary>The walkable point that is nearest to another, in one region if asked.</summary>
    public Foothold? Nearest(Vector2 point, float within = float.MaxValue, int? region = null)
    {
        // Searches outwards from the strip at the point. Each find shrinks within, which also ends
        // the loops: for x = 5 in the strip from 4 to 8, a find at 0.5 m rules out both
        // neighbours, which are 3 m and 1 m away.
        Refresh();
        Foothold? best = null;
        int home = IndexOf(point.X);
        for (int i = home; i < _strips.Length && _strips[i].West - point.X < within; i++)
            Search(_strips[i]);
        for (int i = home - 1; i >= 0 && point.X - _strips[i].East < within; i--)
            Search(_strips[i]);
        return best;

        void Search(Strip strip)
        {
            foreach (ref readonly (Area Bounds, Patch Patch) each in CollectionsMarshal.AsSpan(strip.Patches))
            {
                float atLeast = Vector2.DistanceSquared(point, Vector2.ClampNative(point, each.Bounds.Min, each.Bounds.Max));
                // The distance to the bounds is never more than that to the patch, so this spares
                // the exact search. The default within squares to infinity and excludes nothing.
                if (atLeast > within * within || (region is { } wanted && each.Patch.Region != wanted))
                    continue;
                Vector2 candidate = each.Patch.Nearest(point);
                float distance = Vector2.Distance(point, candidate);
                if (distance <= within)
                    (best, within) = (new(each.Patch, candidate), distance);
                if (within == 0 && best is not null)
                    return;
            }
        }
    }

    /// <summary>How much of the straight way is free, from 0 to 1.</summary>
    public float FreeShare(Vector2 from, Vector2 to)
    {
        Area way = new Area(from, from).With(to);
        float free = 1;
        foreach (Strip strip in StripsOver(way))
        {
            // A blocker that spans several strips is tried once in each, which doesn't alter the
            // minimum.
            foreach (Blocker blocker in strip.Blockers)
            {
                if (blocker.Bounds.Overlaps(way))
                    free = MathF.Min(free, blocker.FreeShare(from, to - from));
            }
        }
        return free;
    }

    /// <summary>Cuts the strips that have changed.</summary>
    public void Refresh()
    {
        if (!_isStale)
            return;
        // Cleared before the work, because FindRegions reads Patches, which calls Refresh again
        // and would otherwise recurse without end.
        _isStale = false;
        bool wasCut = false;
        for (int i = 0; i < _strips.Length; i++)
        {
            bool isCut = _strips[i].IsStale;
            if (isCut)
                _strips[i].Cut();
            // A cut makes new patches without passages, so both borders of a cut strip are sewn:
            // if only strip 3 was stale, 2 to 3 and then 3 to 4.
            if (i > 0 && (isCut || wasCut))
                _strips[i - 1].Sew(_strips[i]);
            (_strips[i].IsStale, wasCut) = (false, isCut);
        }
        FindRegions();
    }

    /// <summary>Rectangles that together cover all of a frame that isn't floor.</summary>
    static IEnumerable<Area> HolesBetween(IReadOnlyCollection<Area> floors, Area frame)
    {
        Area[] northwards = [.. floors.OrderBy(floor => floor.Min.Y)];
        float[] edges =
            [.. floors.Append(frame).SelectMany(area => new[] { area.Min.X, area.Max.X }).Select(x => Blocker.Snap(x)).Distinct().Order()];
        // No floor begins or ends between neighbouring edges, so the middle tells for the whole
        // column which floors cross it.
        foreach ((float west, float east) in edges.Zip(edges.Skip(1)))
        {
            float middle = (west + east) / 2, south = frame.Min.Y;
            foreach (Area floor in northwards.Where(floor => floor.Min.X < middle && middle < floor.Max.X))
            {
                if (Blocker.Snap(floor.Min.Y - south) > 0)
                    yield return new(new(west, south), new(east, floor.Min.Y));
                // Floors may overlap: in a frame from -5 to 15, floors 0 to 4 and 3 to 10 leave
                // only -5 to 0 and 10 to 15. The maximum keeps a floor within another from moving
                // south back.
                south = MathF.Max(south, floor.Max.Y);
            }
            yield return new(new(west, south), new(east, frame.Max.Y));
        }
    }

    /// <summary>Whatever lies between two blockers counts as ground, so one that stands far outside would make an island there.</summary>
    bool IsNearFloors(Footprint obstacle) => new Blocker(obstacle, _walkerRadius).Bounds.Overlaps(_bounds);

    void Block(Footprint obstacle)
    {
        var blocker = new Blocker(obstacle, _walkerRadius);
        foreach (Strip strip in StripsOver(blocker.Bounds))
        {
            strip.Blockers.Add(blocker);
            _isStale = strip.IsStale = true;
        }
    }

    /// <summary>
    /// Clamped, so whatever lies outside counts towards the first or last strip.
    /// </summary>
    int IndexOf(float x) => Math.Clamp((int)((x - _strips[0].West) / StripWidth), 0, _strips.Length - 1);

    Span<Strip> StripsOver(Area area) => _strips.AsSpan(IndexOf(area.Min.X)..(IndexOf(area.Max.X) + 1));

    /// <summary>
    /// Floods from each unclaimed patch through its passages. The number is the index of the first
    /// patch, so there may be gaps, and a later refresh may number the same ground differently.
    /// </summary>
    void FindRegions()
    {
        Patch[] patches = [.. Patches];
        Array.ForEach(patches, patch => patch.Region = -1);
        Stack<Patch> frontier = [];
        for (int region = 0; region < patches.Length; region++)
        {
            Claim(patches[region], region);
            while (frontier.TryPop(out Patch? patch))
            {
                foreach (Passage passage in patch.WestPassages)
                    Claim(passage.West, region);
                foreach (Passage passage in patch.EastPassages)
                    Claim(passage.East, region);
            }
        }

        void Claim(Patch patch, int region)
        {
            // Lets each patch onto the stack only once, so passages that lead in a circle still
            // come to an end.
            if (patch.Region >= 0)
                return;
            patch.Region = region;
            frontier.Push(patch);
        }
    }
}
