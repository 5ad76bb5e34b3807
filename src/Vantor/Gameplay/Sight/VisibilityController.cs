using Vantor.Gameplay.Dungeon;

namespace Vantor.Gameplay.Sight;

// PENDING(sight)
public sealed class VisibilityController : Component
{
    public void Init(IEnumerable<EncounterContainer> encounters, float cameraYaw, Colour mapFogColor, bool isEnabled) =>
        Object.FindAbove<Ground>()!.Eye = isEnabled ? Object : null;

    public void SetVisionRadiusController(VisionRadiusController controller) { }

    public void RemoveMapIcon(EncounterContainer container) { }

    public void DebugDefog() { }

    public void DebugFreeTeleport() { }
}
