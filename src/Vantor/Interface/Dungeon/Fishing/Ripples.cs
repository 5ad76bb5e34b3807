/*
 * Plays one looping ripple out of three staggered rings. Each frame takes the position from
 * Source, advances an age that the rings share, and has Spread derive each ring's size and alpha
 * from it. Calming drains the shared strength, and at zero the object is destroyed.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fishing;

/// <summary>Rings that spread on the water above a fish. Once calmed they fade and remove themselves.</summary>
public sealed class Ripples : Component
{
    const int RingCount = 3;
    const float RingSeconds = 1.8f, SmallestRing = 0.3f, LargestRing = 2.4f, CalmingSeconds = 0.5f;

    DecalView[] _rings = [];
    float _age, _strength = 1;
    bool _isCalming;

    public static readonly Template<Ripples> Template = new("Ripples", ripples => ripples._rings =
    [
        .. Enumerable.Range(0, RingCount).Select(_ =>
            ripples.Object.Child("Ring").Add<DecalView>(ring => (ring.Image, ring.Colour) = (DecalView.Ring, Colour.Clear))),
    ]);

    /// <summary>Asked in every frame, so that the rings stay under their card while the camera glides.</summary>
    public Func<Vector3>? Source { get; set; }

    public Func<bool>? IsPaused { get; set; }

    /// <summary>
    /// Without Source the rings stay where they last were while they fade.
    /// </summary>
    public void CalmDown() => (_isCalming, Source) = (true, null);

    protected override void OnUpdate()
    {
        if (Source is not null)
            Position = Source();
        // Calming ignores the pause, or the fade would stand still with it.
        if (IsPaused?.Invoke() == true && !_isCalming)
            return;
        _age += Time.Delta;
        _strength -= _isCalming ? Time.Delta / CalmingSeconds : 0;
        if (_strength <= 0)
        {
            Object.Destroy();
            return;
        }
        for (int i = 0; i < RingCount; i++)
            Spread(_rings[i], lives: (_age / RingSeconds) - ((float)i / RingCount));
    }

    void Spread(DecalView ring, float lives)
    {
        // At an age of 0.9 the rings have lives of 0.5, 0.17 and -0.17. The last hasn't begun, and
        // a share of 1 makes it fully transparent.
        float share = lives < 0 ? 1 : lives % 1;
        ring.Size = new(float.Lerp(SmallestRing, LargestRing, Ease.Out(share)));
        ring.Colour = Theme.ManaText.Mix(Colour.White, 0.6f).WithAlpha(_strength * (1 - share));
    }
}
