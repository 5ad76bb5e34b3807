using Vantor.Desktop.Models;

namespace Vantor.Desktop.Drawing;

/// <summary>What is drawn at one quality.</summary>
/// <param name="Lamps">How many may shine on one thing.</param>
/// <param name="ShadowMapSide">0 leaves only soft discs below the figures, lights vertices rather than pixels, and spares the finishing pass.</param>
/// <param name="ShadowTaps">Samples along each side of a shadow's soft edge.</param>
/// <param name="IsOversampled">Whether the scene is drawn at twice its size.</param>
sealed record Tier(int Lamps, float ParticleShare, int ShadowMapSide = 0, int ShadowTaps = 0, float Bloom = 0, bool IsOversampled = false)
{
    public static readonly Tier Low = new(Lamps: 6, ParticleShare: 0.6f);
    public static readonly Tier Medium = new(Lamps: 8, ParticleShare: 1, ShadowMapSide: 1024, ShadowTaps: 2, Bloom: 0.5f);
    public static readonly Tier High = new(Lamps: 12, ParticleShare: 1, ShadowMapSide: 2048, ShadowTaps: 4, Bloom: 0.6f, IsOversampled: true);

    public bool IsRich => ShadowMapSide > 0;

    /// <summary>What the shaders must know of it.</summary>
    public string[] Switches =>
    [
        $"MOST_BONES {Skeleton.MostBones}",
        $"MOST_LAMPS {Lamps}",
        .. IsRich ? ["LIT_BY_PIXEL", "FINISHED", $"SHADOW_TAPS {ShadowTaps}"] : Array.Empty<string>(),
    ];

    public static Tier Of(QualityTier quality) => quality switch { QualityTier.Low => Low, QualityTier.Medium => Medium, _ => High };
}
