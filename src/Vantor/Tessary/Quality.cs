using KVR.Modules.QualitySettings;

namespace Vantor.Tessary;

/// <summary>Chooses how richly the game is drawn, and holds the one owner of that choice.</summary>
public sealed class Quality : Component
{
    /// <summary>By level. A game that begins at Low has none of them.</summary>
    static readonly string[] MaterialQualityKeywords = ["MATERIAL_QUALITY_LOW", "MATERIAL_QUALITY_MEDIUM", "MATERIAL_QUALITY_HIGH"];

    SimpleQualitySettings? _settings;

    /// <summary>Null before <see cref="Initialize"/>.</summary>
    public static SimpleQualitySettings? Instance => Game.Current.World.Find<Quality>()?._settings;

    /// <summary>The window must have named the device's model by now.</summary>
    public static void Initialize() => Game.Current.Scenes.Persistent.Child("Quality").Add<Quality>();

    protected override void OnCreate() =>
        _settings = SimpleQualitySettings.Initialize(SimpleQuality.Medium, tryPersistenceAndClassification: true, OnApplyQuality);

    void OnApplyQuality(SimpleQualitySettings.QualitySwitch qualitySwitch)
    {
        ISet<string> keywords = Game.State<Display>().ShaderKeywords;
        keywords.ExceptWith(MaterialQualityKeywords);
        if (MaterialQualityKeywords.ElementAtOrDefault((int)qualitySwitch.NewRuntimeQuality) is { } keyword)
            keywords.Add(keyword);
    }
}
