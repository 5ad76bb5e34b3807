using CorvaneCore.FixedPoint;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights.Presentation;

namespace Vantor.Gameplay.Fights;

// Where the fighters are seen to stand, which the simulation knows nothing of.
partial class GroupFight
{
    readonly Melee _melee = new(Game.Current.World.Find<Ground>());

    /// <summary>Whom the hero last went for with his blade. That one stays within his reach, even while it bites at the tiger.</summary>
    EnemyController? _swordTarget;

    /// <summary>The side of the hero on which most enemies stood when the tiger leapt.</summary>
    float _tigerSide;

    /// <summary>One frame in which the figures make room for each other.</summary>
    public void ArrangeFigures()
    {
        IReadOnlyList<EnemyController> group = _encounter.Enemies;
        Footing hero = _party.Avatar.Footing, foe = FightingPet?.Footing ?? hero;
        _melee.Begin(hero.Place);
        for (int i = 0; i < group.Count; i++)
        {
            if (group[i].Health > 0)
                _melee.Add(group[i].Footing);
        }
        if (_party.IsPetAlive)
            ArrangePet(Pet.Footing);

        for (int i = 0; i < group.Count; i++)
        {
            if (group[i] is not { Health: > 0 } enemy)
                continue;
            _melee.Arrange(enemy.Footing, enemy == _swordTarget ? hero : foe);
            enemy.KeepUpWithFigure(foe.Place);
        }
    }

    void ArrangePet(Footing pet)
    {
        _melee.Add(pet);
        if (_leapingTiger is { Spec.Position: var landing })
            _melee.KeepBesideHero(pet, ToWorld(landing), _tigerSide);
        else if (Tiger != null)
            _melee.KeepBesideHero(pet, pet.FighterPlace, _tigerSide);
        else if (Pet.IsAway)
            pet.DriftTo(Vector2.Zero);
        else
            _melee.Arrange(pet, foe: null);
    }

    /// <summary>What falls exactly on an enemy is shown where its figure stands.</summary>
    Vector3 ToFigure(Vector2 place) =>
        _views.FirstOrDefault(enemy => enemy.Key.Position.ToVector2() == place).Value?.FigurePosition ?? ToWorld(place);

    /// <summary>What falls on the whole group is shown amid its figures.</summary>
    Vector3 AmidFigures(Vector2 place)
    {
        Vector2[] asides = [.. _encounter.LivingEnemies.Select(enemy => enemy.Footing.Aside)];
        return ToWorld(asides.Aggregate(place, (middle, aside) => middle + (aside / asides.Length)));
    }
}
