namespace Engine;

/// <summary>
/// Which states a character has, and when it changes between them. It holds nothing of any one character, so all of a kind share it.
/// <code>
/// new StateMachine("Locomotion", "Attack")
///     .Walk("Locomotion", new("Idle", 0), new("Walk", 1.6f), new("Run", 4))
///     .Go("Attack", on: "Attack")
///     .Go("Locomotion", from: "Attack", atEnd: true);
/// </code>
/// </summary>
public sealed class StateMachine(params string[] states)
{
    readonly Dictionary<string, State> _states = states.ToDictionary(name => name, name => new State(name));

    /// <summary>The state in which a character begins.</summary>
    public string First { get; } = states[0];

    /// <summary>Allows a change of state. Of several that are possible in a frame, the one that was allowed first happens.</summary>
    /// <param name="from">Null stands for every state, <paramref name="to"/> included.</param>
    /// <param name="on">The trigger that it waits for, and uses up.</param>
    /// <param name="when">What else must hold.</param>
    /// <param name="atEnd">It waits for the end of the clip.</param>
    public StateMachine Go(string to, string? from = null, string? on = null, Func<Animator, bool>? when = null, bool atEnd = false)
    {
        var change = new Change(this[to], on, when, atEnd);
        foreach (State source in from is null ? _states.Values.ToArray() : [this[from]])
            source.Changes.Add(change);
        return this;
    }

    /// <summary>A state plays the gait for the number "Speed", as fast as the feet need. Standing comes first, the fastest last.</summary>
    public StateMachine Walk(string state, params Gait[] gaits)
    {
        this[state].Gaits = gaits;
        return this;
    }

    internal State this[string name] => _states.GetValueOrDefault(name) ?? throw new ArgumentException($"There is no state '{name}'.");

    internal sealed record Change(State To, string? Trigger, Func<Animator, bool>? Condition, bool WaitsForEnd);

    internal sealed class State(string name)
    {
        /// <summary>Below this many metres per second a character stands.</summary>
        const float Creep = 0.15f;

        public string Name => name;

        public List<Change> Changes { get; } = [];

        public Gait[] Gaits { get; set; } = [];

        /// <summary>The gait nearest to a speed. The present one is preferred a little, so that two don't flutter.</summary>
        public Gait GaitAt(float speed, string presentClip)
        {
            if (speed < Creep)
                return Gaits[0];
            Gait best = Gaits[^1];
            for (int i = Gaits.Length - 2; i > 0; i--)
            {
                float border = float.Lerp(Gaits[i].Speed, best.Speed, best.Clip == presentClip ? 0.4f : 0.5f);
                if (speed >= border)
                    break;
                best = Gaits[i];
            }
            return best;
        }
    }
}
