using Vantor.GameData;

namespace Vantor.LevelGenerator;

/// <summary>What a quest changes about its level, and how markers are measured.</summary>
public static class LevelGeneratorUtils
{
    /// <summary>Takes the quest's numbers as they are: a range that becomes empty fails when it is drawn from.</summary>
    public static LevelGraphSpec ApplyQuestOverridesToGraphSpec(LevelGraphSpec spec, QuestRecord quest) =>
        quest.GeneratorOverrides is not { } own ? spec : spec with
        {
            FightCountMin = own.OverrideFightCountMin ?? spec.FightCountMin,
            FightCountMax = own.OverrideFightCountMax ?? spec.FightCountMax,
            OptionalFightsMin = own.OverrideOptionalFightsMin ?? spec.OptionalFightsMin,
            OptionalFightsMax = own.OverrideOptionalFightsMax ?? spec.OptionalFightsMax,
            KeyGatesMin = own.OverrideGateCountMin ?? spec.KeyGatesMin,
            KeyGatesMax = own.OverrideGateCountMax ?? spec.KeyGatesMax,
            TreasureCountMin = own.OverrideTreasuresMin ?? spec.TreasureCountMin,
            TreasureCountMax = own.OverrideTreasuresMax ?? spec.TreasureCountMax,
            SupportItemMin = own.OverrideSupportItemsMin ?? spec.SupportItemMin,
            SupportItemMax = own.OverrideSupportItemsMax ?? spec.SupportItemMax,
            FountainCountMin = own.OverrideFountainsMin ?? spec.FountainCountMin,
            FountainCountMax = own.OverrideFountainsMax ?? spec.FountainCountMax,
            AltarCountMin = own.OverrideAltarsMin ?? spec.AltarCountMin,
            AltarCountMax = own.OverrideAltarsMax ?? spec.AltarCountMax,
            GraphRewriteCountMainPath = own.OverrideGraphRewritesMain ?? spec.GraphRewriteCountMainPath,
            GraphRewriteCountAdditional = own.OverrideGraphRewritesAdditional ?? spec.GraphRewriteCountAdditional,
        };

    /// <summary>The ground that the unit square of a marker covers, in metres. Only right for quarter turns.</summary>
    public static Area ReadAreaRectFromPosAndScale(SceneObject marker)
    {
        Vector2 half = Vector2.Abs(Vector3.TransformNormal(new(0.5f, 0, 0.5f), marker.WorldMatrix).Flat());
        return new(marker.Position.Flat() - half, marker.Position.Flat() + half);
    }
}
