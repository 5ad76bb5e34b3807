namespace Vantor.Gameplay.Town.Plan;

/// <summary>A shop, the quest that opens it, and what its sign says until then.</summary>
public sealed record Stall(ShopKind Kind, string OpensAfter, string ClosedStory) : Spot
{
    public string Model => $"stall_{Kind}".ToLowerInvariant();
}
