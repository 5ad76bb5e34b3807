/*
 * Keeps the living particles in one list and, for each view that sends them out, what it still
 * owes. Advance ages and removes particles and stores the length of the frame; Emit then uses that
 * length to add new ones, so Advance has to run first in a frame. A particle copies its source's
 * position at birth and lives on when the view is gone.
 */
using System.Runtime.InteropServices;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Stages;

/// <summary>All particles of a stage. Only sources near the view send any out.</summary>
sealed class ParticleField
{
    const int Most = 4000;
    const float ViewMargin = 3;

    readonly List<Particle> _particles = new(Most);
    readonly Dictionary<ParticleView, Source> _sources = [];
    readonly Random _random = new(1);   // the same picture every time
    float _seconds;

    public ReadOnlySpan<Particle> All => CollectionsMarshal.AsSpan(_particles);

    public void Advance(float seconds)
    {
        _seconds = MathF.Min(seconds, 0.25f);
        foreach (ref Particle particle in CollectionsMarshal.AsSpan(_particles))
            particle.Age += seconds;
        _particles.RemoveAll(particle => particle.Age >= particle.Manner.Life);
        // Removing entries while enumerating a Dictionary is allowed in .NET; adding would break
        // the loop.
        foreach (ParticleView view in _sources.Keys)
        {
            if (view.IsDestroyed)
                _sources.Remove(view);
        }
    }

    /// <summary>Sends out what a source owes for this frame; <paramref name="share"/> thins its stream.</summary>
    public void Emit(ParticleView view, in Frustum seen, float share)
    {
        // The reference holds only while nothing is added to the dictionary; Add touches just the
        // particle list. An unknown style leaves its entry behind too, so its error is logged once
        // per view.
        ref Source source = ref CollectionsMarshal.GetValueRefOrAddDefault(_sources, view, out bool isKnown);
        if (!ParticleManner.OfStyle.TryGetValue(view.Style, out ParticleManner? manner))
        {
            if (!isKnown)
                Log.Error($"{view} asks for particles of the unknown style '{view.Style}'.");
            return;
        }
        // Bursts are counted as answered even when the source is far away, so missed ones are not
        // made up later.
        int burst = view.BurstTotal - source.Bursts;
        bool wasNear = source.IsNear;
        (source.Bursts, source.IsNear) = (view.BurstTotal, seen.Touches(Bounds.Around(view.Position, (view.Radius ?? manner.Radius) + ViewMargin)));
        if (!source.IsNear)
            return;
        // A lingering source that has just come near sends out a whole life's worth at random
        // ages: dust gets 7 * 6 = 42 at full density and share.
        float span = manner.Lingers && !wasNear ? manner.Life : _seconds;
        // The fraction is carried over: a flame at 26 a second owes 0.43 after a frame of 1/60 s,
        // and sends its first particle in the third.
        for (source.Owed += span * manner.PerSecond * view.Density * share; source.Owed >= 1; source.Owed--)
            Add(view, manner, age: span * _random.NextSingle());
        for (int i = 0; i < burst; i++)
            Add(view, manner, age: 0);
    }

    void Add(ParticleView view, ParticleManner manner, float age)
    {
        if (_particles.Count == Most)
            return;
        Vector3 offset = InFlatBall() * (view.Radius ?? manner.Radius);
        Vector3 speed = (manner.Drift * float.Lerp(0.7f, 1.3f, _random.NextSingle())) + (InFlatBall() * manner.Scatter);
        _particles.Add(new(manner, view.Position, offset, speed, view.Size, view.Colour?.ToShares().AsVector3(), age));
    }

    /// <summary>Within 1 sideways, and half as high.</summary>
    Vector3 InFlatBall()
    {
        var (sin, cos) = MathF.SinCos(_random.NextSingle() * MathF.Tau);
        // The root spreads points evenly over the disc: a quarter of them fall within half the
        // radius.
        float reach = MathF.Sqrt(_random.NextSingle());
        return new(cos * reach, _random.NextSingle() - 0.5f, sin * reach);
    }

    record struct Source(float Owed, int Bursts, bool IsNear);
}
