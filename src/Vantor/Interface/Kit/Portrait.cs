namespace Vantor.Interface.Kit;

/// <summary>A face in a round gold frame.</summary>
public sealed class Portrait : Element
{
    public Portrait(string? image, float size)
    {
        Width = Height = size;
        Face = this.Put(new Picture { Image = image, IsRound = true, Fit = Fit.Cover, Anchor = Anchor.Fill, Margin = 0.08f * size });
        Children.Add(new Board("orb_frame") { Anchor = Anchor.Fill });
    }

    public Picture Face { get; }
}
