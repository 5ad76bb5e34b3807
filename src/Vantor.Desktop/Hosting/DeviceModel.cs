using System.Text.RegularExpressions;

namespace Vantor.Desktop.Hosting;

/// <summary>Names this computer for the table of device tiers, by what the driver calls the hardware. The unknown counts as integrated.</summary>
static partial class DeviceModel
{
    [GeneratedRegex("llvmpipe|softpipe|swrast|swiftshader|software|basic render|SVGA3D", RegexOptions.IgnoreCase)]
    static partial Regex Software { get; }

    [GeneratedRegex(@"GeForce (GTX|RTX)|Quadro|NVIDIA RTX|Radeon (\(TM\) )?(RX \d|Pro)|Arc(\(TM\))? [AB]\d|Apple M\d", RegexOptions.IgnoreCase)]
    static partial Regex GraphicsCard { get; }

    public static string For(string renderer) =>
        Software.IsMatch(renderer) ? "Desktop (software rendering)"
        : GraphicsCard.IsMatch(renderer) ? "Desktop (graphics card)"
        : "Desktop (integrated graphics)";
}
