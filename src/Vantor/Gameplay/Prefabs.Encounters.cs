using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay;

/// <summary>The marks that encounters put on the ground.</summary>
partial class Prefabs
{
    public Template<AggroIndicator> AggroIndicator => Gameplay.Encounters.AggroIndicator.Threatening;
    public Template<AggroIndicator> AggroIndicatorNonThreatening => Gameplay.Encounters.AggroIndicator.Calm;
    public Template<GateDecal> GateDecalTemplate => GateDecal.Template;
}
