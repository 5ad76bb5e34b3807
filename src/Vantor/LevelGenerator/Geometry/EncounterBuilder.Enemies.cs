/*
 * Sets up a fight as an EnemyEncounter object with one EnemyNode child per enemy. Guards of a room
 * and optional fights both go through CreateEnemyEncounter, which picks a formation by name and
 * has AssignSlots pair each enemy with a place in it. A group without enemies is not caught on the
 * way, so callers ask IsEmptyFight before they create anything.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using static Vantor.GameData.EnemyRecord;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Fights, and where each enemy stands in them.</summary>
partial class EncounterBuilder
{
    /// <summary>Whether no kind of enemy was weak enough for it.</summary>
    public bool IsEmptyFight(ILevelGraphPart fight) => enemies.GetEnemyGroupForNode(fight).Count == 0;

    /// <summary>The fight at the entrance of a room.</summary>
    public EncounterContainer CreateGuards(LevelGraphNode room, Spot spot, float range)
    {
        EnemyGroup group = enemies.GetEnemyGroupForNode(room);
        SceneObject place = Place($"EnemyContainer:{group}", spot);
        CreateEnemyEncounter(place, group, room.MainPath, guardsSomething: false);
        return Contain(place, range, hasRing: true, isThreatening: true);
    }

    static void CreateEnemyEncounter(SceneObject container, EnemyGroup group, bool isMandatory, bool guardsSomething)
    {
        SceneObject fight = container.Child("EnemyEncounter");
        fight.Add<EnemyEncounter>().SetMandatory(isMandatory);

        // Counts kinds, not heads: five enemies of one kind are not mixed.
        bool isMixed = group.Enemies.Count > 1;
        // The first match wins, so a fight that guards something swarms even if it has a Tank.
        string formation = guardsSomething ? "SwarmAhead"
            : !isMixed ? "Random"
            : group.Kinds.Any(kind => kind.BattleFunction == EnemyFunction.Tank) ? "CircleWithTank"
            : "AssaultAndRanged";
        // One entry per head: two of A and one of B give A, A, B. AssignSlots answers in the same
        // order and length, so the Zip below drops nobody.
        List<EnemyRecord> members = [.. group.Kinds.SelectMany(kind => Enumerable.Repeat(kind, group.Enemies[kind.Id]))];
        foreach ((EnemyRecord enemy, SceneObject slot) in members.Zip(AssignSlots(members, formation, byRole: isMixed)))
            fight.Child(enemy.Id, slot.LocalPosition).Add<EnemyNode>().Configure(enemy.Id, sleepUntilActivation: false);
    }

    /// <summary>First each enemy takes a place that is meant for its role; the others get what is left.</summary>
    static List<SceneObject> AssignSlots(List<EnemyRecord> members, string formation, bool byRole)
    {
        // The formation needs at least as many children as there are members, or free[0] below
        // throws.
        List<SceneObject> free = [.. Game.Current.Templates[$"Monsters/Formations/{formation}"].BuildObject().Children];
        // This pass must be over before leftovers are given out, or an early enemy could take a
        // later one's place. With members Ranged, Tank and slots Tank, plain: Ranged finds
        // nothing, Tank takes the first, then Ranged gets the plain one.
        List<SceneObject?> preferred = members.ConvertAll(enemy => Take(free.Find(slot => byRole && IsMeantFor(slot, enemy))));
        return preferred.ConvertAll(slot => slot ?? Take(free[0])!);

        SceneObject? Take(SceneObject? slot) => slot is not null && free.Remove(slot) ? slot : null;

        static bool IsMeantFor(SceneObject slot, EnemyRecord enemy) =>
            slot.Get<EnemyFormationPosition>() is { } position && position.PreferredFunction == enemy.BattleFunction;
    }
}
