using Vantor.LevelGenerator;

namespace Vantor.Prototypes.Experiments.Layout;

/// <summary>Says that the unit square of its object is floor.</summary>
sealed class WalkableSquare : Component
{
    /// <summary>Rounded to half metres, so that floors which touch still do after a turn.</summary>
    public Area Area
    {
        get
        {
            Area area = LevelGeneratorUtils.ReadAreaRectFromPosAndScale(Object);
            return new(Vector2.Round(area.Min * 2) / 2, Vector2.Round(area.Max * 2) / 2);
        }
    }
}
