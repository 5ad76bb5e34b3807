namespace Vantor.GameData.Tuning;

/// <summary>The dungeon map and the fog of war. Lengths are metres.</summary>
public sealed record MapTweakable : ScriptableSingleton<MapTweakable>
{
    public float MinZoomLevel { get; init; }
    public float MinZoomIconScale { get; init; }
    public float MaxZoomIconScale { get; init; }
    public float IconScale { get; init; }
    public float IconBgScale { get; init; }
    public Colour IconColor { get; init; }

    public float VisionRadius { get; init; }
    public float VisionRadiusLow { get; init; }

    /// <summary>How red, green and blue count in the grey of remembered ground. Only their ratio matters.</summary>
    public Vector3 FogParams { get; init; }

    public string EnemyIcon { get; init; } = "";
    public string RequiredEnemyIcon { get; init; } = "";
    public string PortalIcon { get; init; } = "";
    public string GateIcon { get; init; } = "";
    public string BgIcon { get; init; } = "";
    public string TeleportIcon { get; init; } = "";
    public string AltarIcon { get; init; } = "";
    public string PetIcon { get; init; } = "";
    public string FishingIcon { get; init; } = "";

    // Icons that are stacked in one place. The offset is in widths of their plate.
    public Vector3 MultipleMapIconOffset { get; init; }
    public float MultipleMapIconMainIconScaleStep { get; init; }
    public float MultipleMapIconFollowingIconScaleStep { get; init; }
    public float MultipleMapIconBackgroundScaleStep { get; init; }

    /// <summary>How near to a waypoint a click on the map must be, in units of the canvas.</summary>
    public float TeleportActivationRange { get; init; }

    public Colour TeleportIconActiveColor { get; init; }
    public Colour BgColor { get; init; }
    public Colour EdgeColor { get; init; }
    public Colour NavMeshColor { get; init; }
    public float MapPaddingWorldUnits { get; init; }
}
