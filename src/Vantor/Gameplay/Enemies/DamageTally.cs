namespace Vantor.Gameplay.Enemies;

/// <summary>Adds up the many small bites of a poison or a burn, so that they show as a few readable numbers.</summary>
sealed class DamageTally
{
    const int BitesToSkip = 9;

    /// <summary>Weak effects run dry before their last tick, so silence has to count as their end.</summary>
    const float LapseSeconds = 1;

    int _bites;
    int _pending;
    double _lastBiteTime;

    public bool HasLapsed => _pending > 0 && Time.Elapsed - _lastBiteTime >= LapseSeconds;

    /// <summary>Returns the number to show now, or 0 while it is held back.</summary>
    public int Add(int damage, bool isFinal)
    {
        _pending += damage;
        _lastBiteTime = Time.Elapsed;
        return _bites++ >= BitesToSkip || isFinal ? Take() : 0;
    }

    public int Take()
    {
        int total = _pending;
        (_pending, _bites) = (0, 0);
        return total;
    }
}
