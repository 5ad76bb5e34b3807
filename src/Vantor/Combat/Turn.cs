using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Combat.Replay;

namespace Vantor.Combat;

/// <summary>What one fighter is told and may use in one tick.</summary>
/// <param name="Enemies">The other side as it stood at the start of the tick: those killed since are still in it.</param>
readonly record struct Turn(TickArguments Orders, bool IsOneShot, Fp32 TicksPerSecond, CombatEntity[] Enemies, ICorvaneRandom Random, ILogger? Logger)
{
    /// <summary>The one way from tuned seconds to ticks. Converting before multiplying is part of every stored fight.</summary>
    public Fp32 Ticks(float seconds) => Fp32.FromFloat(seconds) * TicksPerSecond;

    /// <summary>Draws once, even for a chance that is absent or 0.</summary>
    public bool Roll(float? percent) => percent > Random.Next(100);

    /// <summary>Both ends can come up.</summary>
    public int Between(int least, int most) => Random.Next(least, most + 1);
}
