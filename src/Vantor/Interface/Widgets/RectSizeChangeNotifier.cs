namespace Vantor.Interface.Widgets;

/// <summary>Tells when layout has given its element another size.</summary>
public sealed class RectSizeChangeNotifier : Component
{
    Vector2 _known;

    public Action? OnRectSizeChange { get; set; }

    protected override void OnUpdate()
    {
        Vector2 size = ((Element)Object).Size;
        if (size == _known)
            return;
        _known = size;
        OnRectSizeChange?.Invoke();
    }
}
