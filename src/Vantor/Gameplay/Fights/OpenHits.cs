namespace Vantor.Gameplay.Fights;

/// <summary>
/// Hits that the fight has dealt and the screen has yet to show. An animation normally lands them, but it can be cut off,
/// and a killing blow that is never shown would leave its enemy standing. Here each is shown exactly once, whatever happens.
/// </summary>
sealed class OpenHits(Component owner)
{
    readonly Dictionary<object, Volley> _byAttacker = [];

    /// <summary>Lands what is left of the attacker's last attack, and returns the callback that lands one hit of the new one.</summary>
    /// <param name="seconds">When they land by themselves.</param>
    public Action<int> Open(object attacker, int count, float seconds, Action<int> show)
    {
        _byAttacker.GetValueOrDefault(attacker)?.LandAll();
        Volley volley = _byAttacker[attacker] = new(count, show);
        LandAfter(seconds, volley).Drop(owner);
        return volley.Land;
    }

    public bool IsInTheAir(object attacker) => _byAttacker.GetValueOrDefault(attacker) is { IsOpen: true };

    public void LandAll()
    {
        foreach (Volley volley in _byAttacker.Values)
            volley.LandAll();
    }

    async Task LandAfter(float seconds, Volley volley)
    {
        await Frame.Delay(seconds, owner.Token);
        volley.LandAll();
    }

    sealed class Volley(int count, Action<int> show)
    {
        readonly bool[] _hasLanded = new bool[count];

        public bool IsOpen => _hasLanded.Contains(false);

        public void Land(int index)
        {
            if (_hasLanded[index])
                return;

            _hasLanded[index] = true;
            show(index);
        }

        public void LandAll()
        {
            for (int i = 0; i < _hasLanded.Length; i++)
                Land(i);
        }
    }
}
