using Vantor.Gameplay.Dungeon;

namespace Vantor.GameData.Tuning;

/// <summary>The marks that encounters put on the ground.</summary>
partial class Prefabs
{
    public Template<AggroIndicator> AggroIndicator => Gameplay.Dungeon.AggroIndicator.Threatening;
    public Template<AggroIndicator> AggroIndicatorNonThreatening => Gameplay.Dungeon.AggroIndicator.Calm;
    public Template<GateDecal> GateDecalTemplate => GateDecal.Template;
}
