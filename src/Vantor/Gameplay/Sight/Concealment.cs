using Vantor.GameData.Tuning;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Sight;

/// <summary>Fades models away, and hides the signs above its object, while the hero can't see that object.</summary>
public sealed class Concealment : Component
{
    const float FadeSeconds = 0.25f;

    /// <summary>Nobody blinks because a pillar passes between him and the hero.</summary>
    const float LingerSeconds = 0.6f;

    IReadOnlyList<CameraFacingCanvas> _signs = [];
    double _seenUntil;

    public Ground Ground { get; set; } = null!;
    public IReadOnlyList<ModelView> Models { get; set; } = [];

    /// <summary>From 0, hidden, to 1.</summary>
    public float Presence { get; private set; }

    protected override void OnStart()
    {
        _signs = Object.FindAll<CameraFacingCanvas>(hiddenToo: true);
        Show();
    }

    protected override void OnLateUpdate()
    {
        if (IsNoticed())
            _seenUntil = Time.Elapsed + LingerSeconds;
        float step = Time.Delta / FadeSeconds;
        float presence = Math.Clamp(Presence + (Time.Elapsed < _seenUntil ? step : -step), 0, 1);
        if (presence == Presence)
            return;
        Presence = presence;
        Show();
    }

    /// <summary>Close by, known ground is enough: whoever the hero fights stays visible, also behind a tree.</summary>
    bool IsNoticed() => Ground.Sight.Sees(Position)
        || (Vector3.Distance(Ground.Sight.Eye, Position) < MapTweakable.Instance.VisionRadiusLow && Ground.Fog.IsExplored(Position));

    void Show()
    {
        for (int i = 0; i < Models.Count; i++)
            Models[i].Tint = Models[i].Tint.WithAlpha(Presence);
        for (int i = 0; i < _signs.Count; i++)
            _signs[i].Canvas.IsVisible = Presence > 0.5f;
    }
}
