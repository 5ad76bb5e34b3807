/*
 * Fills a loot card and sets it going. Display needs the labels and pictures that the template has
 * made, and ends in Play of the base class, which places, moves and fades the card. ColourOf also
 * gives HeldPart the tints of its weapons.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Gameplay.Avatars;

/// <summary>A floating card with the picture, name and rarity of something that was found or lost.</summary>
public sealed partial class LootReceivedEffect : FloatingEffect
{
    Label _nameLabel = null!, _rarityLabel = null!;
    Picture _backgroundImage = null!, _itemImage = null!;

    public void Display(Vector3 worldPosition, string text, Rarity rarity, string? sprite, float delay, bool shouldStayOnScreen)
    {
        Colour colour = ColourOf(rarity);
        _nameLabel.Text = text;
        (_rarityLabel.Text, _rarityLabel.Colour, _rarityLabel.IsActive) = ($"{rarity}", colour, rarity != Rarity.Common);
        // Only the hue comes from the rarity; the glow keeps the alpha it has.
        _backgroundImage.Colour = colour with { Alpha = _backgroundImage.Colour.Alpha };
        (_itemImage.Image, _backgroundImage.IsActive) = (sprite, sprite != null);
        StaysOnScreen = shouldStayOnScreen;
        // Comes last because Play lays the card out at once and measures it with these texts. A
        // delay of 0.5 starts its age at -0.5, and it stays unseen until that reaches 0.
        Play(worldPosition, delay);
    }

    internal static Colour ColourOf(Rarity rarity)
    {
        PlayerTweakable.LootTweakable colours = PlayerTweakable.Instance.LootEffects;
        return rarity switch
        {
            Rarity.Common => colours.CommonColor,
            Rarity.Rare => colours.RareColor,
            Rarity.Epic => colours.EpicColor,
            Rarity.Legendary => colours.LegendaryColor,
            _ => throw new NotImplementedException($"rarity={rarity}"),
        };
    }
}
