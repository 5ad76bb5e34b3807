namespace Engine;

/// <summary>
/// Finds the shortest way as light would: a beam spreads from the start through passage after passage, and every corner that it grazes
/// lights the shadow behind it with a beam of its own. The most promising beam goes first, so the first to reach the goal is the best.
/// </summary>
sealed class PathFinder
{
    /// <summary>In metres. Less is rounding.</summary>
    const double Hair = 1e-6;

    readonly List<Turn> _turns = [];
    readonly List<Beam> _beams = [];
    readonly PriorityQueue<int, float> _promising = new();
    readonly Dictionary<(Passage, bool Eastwards, bool AtNorth), double> _shortestToCorner = [];
    Foothold _goal;

    /// <summary>Adds the corners between two footholds of one region to a path, and the goal.</summary>
    public void Find(Foothold start, Foothold goal, WalkPath path)
    {
        _goal = goal;
        _turns.Clear();
        _beams.Clear();
        _promising.Clear();
        _shortestToCorner.Clear();
        _turns.Add(new(start.Point.X, start.Point.Y, 0, Before: -1));
        foreach (Passage passage in start.Patch.WestPassages)
            Shine(0, passage, eastwards: false, passage.South, passage.North);
        foreach (Passage passage in start.Patch.EastPassages)
            Shine(0, passage, eastwards: true, passage.South, passage.North);

        while (_promising.TryDequeue(out int next, out _))
        {
            Beam beam = _beams[next];
            if (beam.Ahead == goal.Patch)
            {
                Arrive(beam, path);
                return;
            }
            Spread(beam);
        }
    }

    /// <summary>Sends a beam from a turn through a part of a passage.</summary>
    void Shine(int source, Passage passage, bool eastwards, double south, double north)
    {
        if (north - south < Hair)
            return;
        var beam = new Beam(source, passage, eastwards, south, north);
        if (beam.Ahead != _goal.Patch && beam.Onward.Count + beam.Backward.Count == 1)
            return;   // a dead end
        if (Depth(beam) < Hair)
            beam = beam with { Source = TurnAt(source, passage.X, Math.Clamp(_turns[source].Z, south, north)) };

        Turn from = _turns[beam.Source];
        double z = BestCrossing(beam);
        double estimate = from.Walked + Length(passage.X - from.X, z - from.Z) + Length(_goal.Point.X - passage.X, _goal.Point.Y - z);
        _promising.Enqueue(_beams.Count, (float)estimate);
        _beams.Add(beam);
    }

    /// <summary>Lets a beam cross the patch ahead of it.</summary>
    void Spread(Beam beam)
    {
        Turn source = _turns[beam.Source];
        double depth = Depth(beam), widening = 1 + ((beam.Ahead.East - (double)beam.Ahead.West) / depth);
        double litSouth = depth < Hair ? double.NegativeInfinity : source.Z + ((beam.South - source.Z) * widening);
        double litNorth = depth < Hair ? double.PositiveInfinity : source.Z + ((beam.North - source.Z) * widening);
        foreach (Passage passage in beam.Onward)
            Shine(beam.Source, passage, beam.Eastwards, Math.Max(passage.South, litSouth), Math.Min(passage.North, litNorth));

        if (beam.South - beam.Passage.South < Hair)
            RoundCorner(beam, atNorth: false, double.NegativeInfinity, litSouth);
        if (beam.Passage.North - beam.North < Hair)
            RoundCorner(beam, atNorth: true, litNorth, double.PositiveInfinity);
    }

    /// <summary>Lights the shadow of a passage's end: onward between two z, and back through the passages on that side.</summary>
    void RoundCorner(Beam beam, bool atNorth, double shadowSouth, double shadowNorth)
    {
        int? corner = null;
        foreach (Passage passage in beam.Onward)
        {
            double south = Math.Max(passage.South, shadowSouth), north = Math.Min(passage.North, shadowNorth);
            if (north - south >= Hair && (corner ??= Reach(beam, atNorth)) is >= 0 and var turn)
                Shine(turn, passage, beam.Eastwards, south, north);
        }
        foreach (Passage passage in beam.Backward)
        {
            bool isBeyond = passage != beam.Passage && passage.South > beam.South == atNorth;
            if (isBeyond && (corner ??= Reach(beam, atNorth)) is >= 0 and var turn)
                Shine(turn, passage, !beam.Eastwards, passage.South, passage.North);
        }
    }

    /// <summary>The turn at an end of a beam's passage, or -1 if a way that is no longer has been there.</summary>
    int Reach(Beam beam, bool atNorth)
    {
        int turn = TurnAt(beam.Source, beam.Passage.X, atNorth ? beam.North : beam.South);
        (Passage, bool, bool) corner = (beam.Passage, beam.Eastwards, atNorth);
        if (_shortestToCorner.TryGetValue(corner, out double shortest) && shortest <= _turns[turn].Walked + Hair)
            return -1;
        _shortestToCorner[corner] = _turns[turn].Walked;
        return turn;
    }

    int TurnAt(int before, double x, double z)
    {
        Turn last = _turns[before];
        _turns.Add(new(x, z, last.Walked + Length(x - last.X, z - last.Z), before));
        return _turns.Count - 1;
    }

    /// <summary>How far a beam's passage lies ahead of its source, along x.</summary>
    double Depth(Beam beam) => (beam.Passage.X - _turns[beam.Source].X) * (beam.Eastwards ? 1 : -1);

    /// <summary>The z at which the shortest way from a beam's source to the goal would cross its passage, if nothing else stood anywhere.</summary>
    double BestCrossing(Beam beam)
    {
        Turn from = _turns[beam.Source];
        double before = Math.Abs(beam.Passage.X - from.X), after = Math.Abs(_goal.Point.X - beam.Passage.X);
        double straight = before < Hair ? from.Z : double.Lerp(from.Z, _goal.Point.Y, before / (before + after));
        return Math.Clamp(straight, beam.South, beam.North);
    }

    void Arrive(Beam beam, WalkPath path)
    {
        AddTurnsUpTo(TurnAt(beam.Source, beam.Passage.X, BestCrossing(beam)));
        path.Add(_goal.Point);

        void AddTurnsUpTo(int index)
        {
            Turn turn = _turns[index];
            if (turn.Before < 0)
                return;
            AddTurnsUpTo(turn.Before);
            path.Add(new((float)turn.X, (float)turn.Z));
        }
    }

    static double Length(double x, double z) => Math.Sqrt((x * x) + (z * z));

    /// <summary>The start, or a corner of a way, with the metres walked up to it and the index of the turn before.</summary>
    readonly record struct Turn(double X, double Z, double Walked, int Before);

    /// <summary>The part of a passage that is in plain sight of a turn.</summary>
    readonly record struct Beam(int Source, Passage Passage, bool Eastwards, double South, double North)
    {
        public Patch Ahead => Eastwards ? Passage.East : Passage.West;

        public List<Passage> Onward => Eastwards ? Ahead.EastPassages : Ahead.WestPassages;

        public List<Passage> Backward => Eastwards ? Ahead.WestPassages : Ahead.EastPassages;
    }
}
