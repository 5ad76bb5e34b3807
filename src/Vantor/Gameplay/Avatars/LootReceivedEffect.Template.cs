/*
 * Builds the two cards that LootReceivedEffect.Display fills, one for a gain and one for a loss.
 * They share layout and timing and differ in the colour of the name and in the way they move.
 */
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Avatars;

partial class LootReceivedEffect
{
    const float PictureSize = 64;

    public static readonly Template<LootReceivedEffect> Gained = Build("Loot card", Theme.Parchment, rise: Pace);

    /// <summary>
    /// Below 0, so this card sinks: 60 units a second for 1.9 seconds make 114.
    /// </summary>
    public static readonly Template<LootReceivedEffect> Lost = Build("Lost item card", Theme.Bad, rise: -60);

    static Template<LootReceivedEffect, Picture> Build(string name, Colour nameColour, float rise) => new(name, (card, panel) =>
    {
        (card.Seconds, card.Rise, card.FirstSize) = (1.9f, rise, 0.3f);
        (panel.Image, panel.Anchor) = ("panels/tooltip", Anchor.TopLeft);
        // Lies inside the glow, so that Display hides both by switching off the glow alone.
        card._itemImage = new Picture { Anchor = Anchor.Fill, Fit = Fit.Contain };
        card._backgroundImage = new Picture { Image = "panels/glow", Width = PictureSize, Height = PictureSize, Children = { card._itemImage } };
        card._nameLabel = new Label("", Style.Number.At(26).In(nameColour)) { Wraps = false };
        card._rarityLabel = new Label("", Style.Number.At(19));
        panel.Children.Add(new Row
        {
            Spacing = Theme.Near,
            Padding = new(Theme.Gap, Theme.Near),
            Children = { card._backgroundImage, new Column { Children = { card._nameLabel, card._rarityLabel } } },
        });
    });
}
