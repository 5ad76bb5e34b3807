using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>One of the three meals that a pet asks for in a feeding period. Only whether it was served is saved.</summary>
public sealed class FoodRequest
{
    /// <summary>None until the period's fish have been chosen.</summary>
    public FishRecord? Fish { get; set; }

    public int Amount { get; set; }
    public bool IsFulfilled { get; set; }
}
