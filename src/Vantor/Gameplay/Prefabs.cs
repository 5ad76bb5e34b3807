using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Gameplay;

/// <summary>The templates that the whole game shares, listed by topic in the files beside this one, and the signs of the gates.</summary>
public sealed partial class Prefabs
{
    static readonly Cached<Prefabs> Shipped = new(() => TuningFile.Read<Prefabs>(nameof(Prefabs)));

    public static Prefabs Instance => Shipped.Value;

    public GateDecalTweakable GateDecalSun { get; init; } = new();
    public GateDecalTweakable GateDecalMoon { get; init; } = new();
    public GateDecalTweakable GateDecalStar { get; init; } = new();
    public GateDecalTweakable GateDecalMystery { get; init; } = new();

    /// <summary>The sign on the floor before a gate.</summary>
    public sealed record GateDecalTweakable
    {
        public Colour GateColor { get; init; }
        public string GateDecalTextureLocked { get; init; } = "";
        public string GateDecalTextureUnlocked { get; init; } = "";
    }
}
