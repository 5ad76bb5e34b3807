using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Quests;

/// <summary>The hero on the quest map: walks from the town up to the marker, rests, and sets out again.</summary>
public sealed class MapWanderer : Component
{
    const float FigureSize = 124, FadeSeconds = 0.3f, RestSeconds = 1.5f;

    /// <summary>In canvas units: walked in a second, and left between the figure and the marker.</summary>
    const float Pace = 60, DistanceKept = 90;

    /// <summary>The speed is smoothed in steps of this length, whatever the frame rate.</summary>
    const float StepSeconds = 1f / 60;

    public static readonly Template<MapWanderer, Picture> Template = new("Wanderer", (_, figure) =>
        (figure.Width, figure.Height, figure.TakesPointer) = (FigureSize, FigureSize, false));

    static readonly Vector2 Feet = new(FigureSize / 2, FigureSize * 0.84f);

    QuestPathVisual _path = null!;
    CharacterPortraitRenderer _booth = null!;
    Animator _animator = null!;
    float _seconds, _unspentSeconds;

    /// <summary>In canvas units a step.</summary>
    float _speed;

    Picture Figure => (Picture)Object;

    float Way => _path.Length - DistanceKept;

    float RoundSeconds => (Way / Pace) + RestSeconds;

    public void SetOut(QuestPathVisual path, Template avatar)
    {
        _path = path;
        _booth = Game.Scenes.Current.Create(CharacterPortraitRenderer.QuestMapTemplate);
        _animator = _booth.InitialiseWithRawImageTarget(Figure, avatar).Find<Animator>()!;
        Step();
    }

    protected override void OnUpdate()
    {
        for (_unspentSeconds += Time.UnscaledDelta; _unspentSeconds >= StepSeconds; _unspentSeconds -= StepSeconds)
            Step();
        _animator.Set("Speed", _speed * 3);
    }

    protected override void OnDestroy() => _booth.OrNull?.Object.Destroy();

    void Step()
    {
        Vector2 from = PlaceAt(_seconds), to = PlaceAt(_seconds + StepSeconds);
        _seconds = (_seconds + StepSeconds) % RoundSeconds;
        _speed = float.Lerp(_speed, Vector2.Distance(from, to), 0.1f);
        Figure.Shift = to - Feet;
        Figure.Opacity = MathF.Min(1, MathF.Min(_seconds, RoundSeconds - _seconds) / FadeSeconds);
        if (_speed <= 0.5f || from == to)
            return;

        // The booth's camera looks south, so right on the map is west, and down is north.
        var heading = Quaternion.LookAlong(new(from.X - to.X, 0, to.Y - from.Y));
        _booth.CharacterContainer.LocalRotation = Quaternion.Slerp(_booth.CharacterContainer.LocalRotation, heading, 0.2f);
    }

    Vector2 PlaceAt(float seconds) => _path.At(MathF.Min(seconds * Pace, Way));
}
