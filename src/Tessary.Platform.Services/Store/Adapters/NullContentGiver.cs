using Tessary.Platform.Logging;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store.Adapters;

/// <summary>Stands in where the game has no giver: it only logs what it would grant.</summary>
sealed class NullContentGiver(IPlatformLogger logger) : IContentGiver
{
    public void Give(IReadOnlyContent content)
    {
        logger.LogInfo("NullContentGiver: delivering content to player... (dummy)");
        foreach (IReadOnlyItem item in content.Items ?? [])
            logger.LogInfo($"NullContentGiver: Giving item {item.ItemInfoId}");
        foreach ((string type, long amount) in content.Currencies ?? new Dictionary<string, long>())
            logger.LogInfo($"NullContentGiver: Giving currency {type} (amount: {amount})");
    }
}
