using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Prototypes;
using Vantor.Prototypes.Fights;

namespace Benchmarks;

/// <summary>One whole fight of a well equipped hero and his dragon against five enemies, with its replay log. The aim is 1 ms.</summary>
public class FightBenchmarks
{
    readonly Random _random = new(1);
    HeadlessGame _game = null!;
    CombatSpec _hero = null!;
    EnemyRecord _enemy = null!;

    [Params(ItemType.Sword, ItemType.Bow, ItemType.Staff)]
    public ItemType Weapon { get; set; }

    [GlobalSetup]
    public void Equip()
    {
        _game = Game.Headless(TestScenes.Setup);
        SampleHero veteran = SampleHero.Veteran with { Weapon = Weapon, Masteries = 4, Pet = PetType.Dragon, OtherPets = [] };
        _hero = veteran.Create().GetCombatSpec(isPetAlive: true);
        _enemy = EnemyRecord.GetDefinitionForId("skeleton_19");
    }

    [GlobalCleanup]
    public void End() => _game.Dispose();

    [Benchmark]
    public float FiveEnemies() => Duel.Fight(_hero, _enemy, count: 5, _random).Seconds;
}
