using System.Text.RegularExpressions;

namespace Vantor.Desktop.Hosting;

/// <summary>Chooses the quality by what the driver calls the hardware. What it doesn't know counts as integrated graphics.</summary>
static partial class QualityChoice
{
    [GeneratedRegex("llvmpipe|softpipe|swrast|swiftshader|software|basic render|SVGA3D", RegexOptions.IgnoreCase)]
    static partial Regex Software { get; }

    [GeneratedRegex(@"GeForce (GTX|RTX)|Quadro|NVIDIA RTX|Radeon (\(TM\) )?(RX \d|Pro)|Arc(\(TM\))? [AB]\d|Apple M\d", RegexOptions.IgnoreCase)]
    static partial Regex GraphicsCard { get; }

    public static QualityTier For(string renderer) =>
        Software.IsMatch(renderer) ? QualityTier.Low : GraphicsCard.IsMatch(renderer) ? QualityTier.High : QualityTier.Medium;
}
