/*
 * Builds a fighter with a skeleton model and two line strips, which OnStart later shapes into
 * rings from the sizes set here.
 */
using Vantor.Gameplay.Models;
using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Experiments.Controls;

partial class CombatTestController
{
    public static readonly Template<CombatTestController> Template = new("Fighter", fighter =>
    {
        (fighter.BodySize, fighter.AttackRange) = (0.5f, 2);
        fighter.Object.AddModel("skeleton", turn: 160);
        fighter._bodyLineRenderer = fighter.AddLyingStrip("Body", Theme.Good);
        fighter._attackLineRenderer = fighter.AddLyingStrip("Attack range", Theme.Bad);
    });

    LineStrip AddLyingStrip(string name, Colour colour)
    {
        SceneObject holder = Object.Child(name, at: new(0, 0.1f, 0));
        // SetupRangeRing draws in the strip's x-y plane, so the holder looks straight down to lay
        // that plane flat.
        holder.LocalRotation = Quaternion.LookAlong(-Vector3.UnitY);
        return holder.Add<LineStrip>(strip => strip.Colour = colour);
    }
}
