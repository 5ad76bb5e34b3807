using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>A flash of gold and a ring of small stars that fly out of its middle.</summary>
sealed class StarBurst : Element
{
    const int StarCount = 12;
    const float Reach = 120;

    readonly Icon[] _stars = [.. Enumerable.Range(0, StarCount).Select(_ => new Icon("experience", 30) { Anchor = Anchor.Centre })];

    public StarBurst()
    {
        Anchor = Anchor.Centre;
        Children.Add(new Halo(Theme.Gold, 2.5f * Reach));
        Array.ForEach(_stars, Children.Add);
    }

    /// <param name="progress">From 0 to 1, where it is gone.</param>
    public void Pose(float progress)
    {
        (IsActive, Opacity) = (progress < 1, float.SinPi(progress));
        for (int i = 0; i < StarCount; i++)
        {
            (float sine, float cosine) = float.SinCosPi(2f * i / StarCount);
            _stars[i].Shift = new Vector2(cosine, sine) * Reach * Motions.Settle(progress) * (i % 2 == 0 ? 1 : 0.7f);
            _stars[i].Turn = 180 * progress;
        }
    }
}
