namespace Vantor.Interface.Widgets;

/// <summary>Keeps its element as large as another one, plus a margin. It follows a frame later; around its own children use padding.</summary>
public sealed class RectSizeFitter : Component
{
    public Element? Tracking { get; set; }

    /// <summary>On each side.</summary>
    public Vector2 Padding { get; set; }

    public void RecalculateBackgroundSize()
    {
        if (Tracking == null || Object is not Element own)
            return;
        Vector2 size = Tracking.Size + (2 * Padding);
        (own.Width, own.Height) = (size.X, size.Y);
    }

    protected override void OnStart()
    {
        RecalculateBackgroundSize();
        if (Tracking != null)
            (Tracking.Get<RectSizeChangeNotifier>() ?? Tracking.Add<RectSizeChangeNotifier>()).OnRectSizeChange = RecalculateBackgroundSize;
    }
}
