namespace Engine;

/// <summary>
/// A band of the level from south to north, which is cut anew on its own when something in it changes.
/// Between two neighbouring corners or crossings of its blockers no border bends, so what is free there consists of trapezoids.
/// </summary>
/// <param name="level">Around all floors. What is free beyond it lies between far scenery, and is no ground.</param>
sealed class Strip(float west, float east, Area level)
{
    public float West => west;

    public float East => east;

    public List<Blocker> Blockers { get; } = [];

    /// <summary>The bounds stand here so that a search can pass by a patch without touching it.</summary>
    public List<(Area Bounds, Patch Patch)> Patches { get; } = [];

    public bool IsStale { get; set; } = true;

    public void Cut()
    {
        List<Patch> all = [], before = [], now = [];
        List<Cover> covers = [];
        Blockers.Sort((one, other) => one.Bounds.Min.Y.CompareTo(other.Bounds.Min.Y));
        float from = west;
        foreach (float to in FindBends())
        {
            if (to == from)
                continue;
            FindCovers((from + (double)to) / 2, covers);
            (before, now) = (now, before);
            now.Clear();
            for (int i = 1, outermost = 0; i < covers.Count; i++)
            {
                if (covers[i].From > covers[outermost].To && covers[i].From > level.Min.Y && covers[outermost].To < level.Max.Y)
                    now.Add(Continue(before, from, to, covers[outermost].North, covers[i].South, all));
                if (covers[i].To > covers[outermost].To)
                    outermost = i;
            }
            ConnectAt(from, before, now);
            from = to;
        }
        Patches.Clear();
        Patches.AddRange(all.Where(CanBeLeft).Select(patch => (patch.Bounds, patch)));
    }

    /// <summary>Replaces the passages to the strip in the east.</summary>
    public void Sew(Strip next)
    {
        List<Patch> ours = [.. Patches.Select(each => each.Patch).Where(patch => patch.East == east)];
        List<Patch> theirs = [.. next.Patches.Select(each => each.Patch).Where(patch => patch.West == east)];
        ours.ForEach(patch => patch.EastPassages.Clear());
        theirs.ForEach(patch => patch.WestPassages.Clear());
        ConnectAt(east, ours, theirs);
    }

    /// <summary>The very tip of a sharp corner is too narrow for any passage: whoever slid into it would stay there.</summary>
    static bool CanBeLeft(Patch patch) =>
        patch.North.At(patch.West) - patch.South.At(patch.West) >= Passage.Narrowest
        || patch.North.At(patch.East) - patch.South.At(patch.East) >= Passage.Narrowest;

    static void ConnectAt(float x, List<Patch> western, List<Patch> eastern)
    {
        foreach (Patch ending in western)
        {
            if (ending.East != x)
                continue;
            foreach (Patch beginning in eastern)
            {
                if (beginning.West == x)
                    Passage.Connect(ending, beginning);
            }
        }
    }

    /// <summary>Lengthens the patch that has the same rims, or begins a new one.</summary>
    static Patch Continue(List<Patch> before, float from, float to, Rim south, Rim north, List<Patch> all)
    {
        foreach (Patch patch in before)
        {
            if (patch.South == south && patch.North == north)
            {
                patch.East = to;
                return patch;
            }
        }
        all.Add(new(from, to, south, north));
        return all[^1];
    }

    /// <summary>Every x at which a border may bend, in rising order, up to the strip's east.</summary>
    List<float> FindBends()
    {
        HashSet<float> bends = [east];
        for (int i = 0; i < Blockers.Count; i++)
        {
            Blocker blocker = Blockers[i];
            foreach (Blocker.Side side in blocker.Sides)
            {
                Note(side.West);
                Note(side.East);
            }
            for (int j = i + 1; j < Blockers.Count && Blockers[j].Bounds.Min.Y < blocker.Bounds.Max.Y; j++)
            {
                if (blocker.Bounds.Overlaps(Blockers[j].Bounds))
                    NoteCrossings(blocker, Blockers[j]);
            }
        }
        return [.. bends.Order()];

        void NoteCrossings(Blocker one, Blocker other)
        {
            foreach (Blocker.Side ours in one.Sides)
            {
                foreach (Blocker.Side theirs in other.Sides)
                {
                    float from = MathF.Max(ours.West, theirs.West), to = MathF.Min(ours.East, theirs.East);
                    if (from < to && ours.Rim.Meets(theirs.Rim) is var x && from < x && x < to)
                        Note(Blocker.Snap(x));
                }
            }
        }

        void Note(float x)
        {
            if (west < x && x < east)
                bends.Add(x);
        }
    }

    /// <summary>What blocks the line along z at an x, from south to north.</summary>
    void FindCovers(double x, List<Cover> covers)
    {
        covers.Clear();
        foreach (Blocker blocker in Blockers)
        {
            if (x < blocker.Bounds.Min.X || x > blocker.Bounds.Max.X)
                continue;
            (Rim south, Rim north) = blocker.RimsAt(x);
            var cover = new Cover(south.At(x), north.At(x), south, north);
            int place = covers.Count;   // the blockers are nearly in order already
            while (place > 0 && covers[place - 1].From > cover.From)
                place--;
            covers.Insert(place, cover);
        }
    }

    readonly record struct Cover(double From, double To, Rim South, Rim North);
}
