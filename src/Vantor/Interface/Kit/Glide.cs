namespace Vantor.Interface.Kit;

/// <summary>Shifts its element back to where it was when layout has moved it, and lets it catch up from there.</summary>
sealed class Glide : Component
{
    const float Seconds = 0.22f;

    Vector2? _corner;
    Vector2 _lag;
    float _secondsLeft;

    protected override void OnEnable() => (_corner, _lag) = (null, default);

    protected override void OnLateUpdate()
    {
        var element = (Element)Object;
        element.LayOutNow();
        if (_corner is { } former && former != element.Place.Corner)
            (_lag, _secondsLeft) = (element.Shift + former - element.Place.Corner, Seconds);
        _corner = element.Place.Corner;
        if (_secondsLeft == 0)
            return;
        _secondsLeft = MathF.Max(0, _secondsLeft - Time.UnscaledDelta);
        element.Shift = _lag * (1 - Motions.Settle(1 - (_secondsLeft / Seconds)));
    }
}
