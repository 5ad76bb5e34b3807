using Vantor.Desktop.Models;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>What is drawn at one quality.</summary>
/// <param name="ShadowMapSide">0 leaves only soft discs below the figures, and spares the finishing pass.</param>
/// <param name="IsOversampled">Whether the scene is drawn at twice its size.</param>
sealed record Tier(float ParticleShare, int ShadowMapSide = 0, float Bloom = 0, bool IsOversampled = false)
{
    public static readonly Tier Low = new(ParticleShare: 0.6f);
    public static readonly Tier Medium = new(ParticleShare: 1, ShadowMapSide: 1024, Bloom: 0.5f);
    public static readonly Tier High = new(ParticleShare: 1, ShadowMapSide: 2048, Bloom: 0.6f, IsOversampled: true);

    /// <summary>The game's switches for all materials, which decide how those are lit.</summary>
    public IReadOnlyList<string> Keywords { get; private init; } = [];

    public bool IsRich => ShadowMapSide > 0;

    /// <summary>What the shaders must know of it.</summary>
    public string[] Switches =>
    [
        $"MOST_BONES {Skeleton.MostBones}",
        $"MOST_LAMPS {Lamps.Most}",
        .. IsRich ? ["FINISHED"] : Array.Empty<string>(),
        .. Keywords,
    ];

    /// <summary>Without keywords it is the plain tier, so that at Low the world shares its shaders with the portraits.</summary>
    public static Tier Of(Display display)
    {
        Tier tier = display.Quality switch { QualityTier.Low => Low, QualityTier.Medium => Medium, QualityTier.High => High };
        return display.ShaderKeywords.Count == 0 ? tier : tier with { Keywords = [.. display.ShaderKeywords] };
    }
}
