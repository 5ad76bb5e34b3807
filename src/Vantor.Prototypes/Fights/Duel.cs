using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Replay;
using Vantor.GameData;

namespace Vantor.Prototypes.Fights;

/// <summary>A fight without a scene, for balancing and measuring: the enemies in a ring, the hero at the edge of their range.</summary>
public static class Duel
{
    const float HeroDistance = 5, RingRadius = 1.4f;

    /// <summary>Fights to the end with the weapon alone, and returns its seconds and what is left of the hero's health.</summary>
    public static (float Seconds, int Health) Fight(CombatSpec hero, EnemyRecord enemy, int count, Random random)
    {
        var fighter = new CombatEntity(new(hero, hero.MaxHealth, hero.MaxMana, new(HeroDistance, 0), TargetType.Monster, Taunting: false));
        float turn = random.NextSingle() * MathF.Tau;
        var monsters = new CombatEntity[count];
        for (int i = 0; i < count; i++)
        {
            (float sine, float cosine) = MathF.SinCos(turn + MathF.Tau * i / count);
            Vector2 place = count == 1 ? Vector2.Zero : new Vector2(cosine, sine) * RingRadius;
            monsters[i] = new(FighterSpecs.Enemy(enemy, enemy.HealthMax, place, random));
        }

        var fight = new Simulation(ticksPerSecond: 10, [fighter], monsters, oneShotSpellMode: false, new CorvaneRandomSpec(random.Next()));
        while (fight.TryTick(TickArguments.None))
        {
        }
        return (fight.ElapsedSeconds.ToFloat(), fighter.Health);
    }
}
