namespace Vantor.Interface.Kit;

/// <summary>A fine line with a star, between the parts of a column.</summary>
public sealed class Divider : Row
{
    public Divider()
    {
        Spacing = -4;
        Children.Add(new Board("divider") { Grow = 1, Height = 4 });
        Children.Add(new Board("divider_star") { Width = 60, Height = 20 });
        Children.Add(new Board("divider") { Grow = 1, Height = 4 });
    }
}
