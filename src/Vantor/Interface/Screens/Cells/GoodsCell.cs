using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>A cell for something that the hero can own. In a shop its name and price hang below it.</summary>
public abstract class GoodsCell(float size) : Cell(size)
{
    const float CaptionWidth = 270, CaptionHeight = 84;

    static readonly Motion FlashFade = new(0.6f, Unscaled: true);

    Column? _caption;

    public Label NameLabel { get; } = new() { Style = Style.Body.At(23), Height = 32, TextAlign = Align.Centre, Wraps = false, Shrinks = true };
    public Label PriceLabel { get; } = new() { Style = Style.Strong.At(27), TextAlign = Align.Centre };

    /// <summary>Swells and shines for a moment.</summary>
    public void Flash()
    {
        Halo light = this.Put(new Halo(Theme.Gold, 2.2f * Size.X));
        Children.Move(light, 0);
        this.PlayMotion("BadgePulse").Drop();
        FadeAway(light).Drop(this);
    }

    /// <summary>A price of 0 reads "Free".</summary>
    protected void ShowOffer(string name, int price, int purse)
    {
        _caption ??= this.Put(new Column
        {
            Width = CaptionWidth,
            Height = CaptionHeight,
            Anchor = Anchor.Bottom,
            Margin = new(0, 0, 0, -CaptionHeight - Theme.Near),
            Gather = Align.Centre,
            Children = { NameLabel, PriceLabel },
        });
        NameLabel.Text = name;
        PriceLabel.Text = price == 0 ? RichText.Coloured("Free", Theme.Good) : Numbers.Price(price, purse);
    }

    static async Task FadeAway(Halo light)
    {
        await light.FadeTo(0, FlashFade);
        light.Destroy();
    }
}
