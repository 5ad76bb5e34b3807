using Vantor.GameData.Tuning;
using Vantor.Gameplay.Sight;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Map;

/// <summary>A round plate with the icons of one place. With more icons the plate grows and each of them shrinks.</summary>
public sealed class MapIconContainer : Picture
{
    /// <summary>Of an icon whose scales are all 1.</summary>
    const float BaseSize = 44;

    public MapIconContainer(MapIcon icon)
    {
        MapTweakable tuning = MapTweakable.Instance;
        int count = icon.Sprites.Count;
        float plate = BaseSize * tuning.IconBgScale * (1 + (tuning.MultipleMapIconBackgroundScaleStep * (count - 1)));
        float first = plate * (1 - (tuning.MultipleMapIconMainIconScaleStep * count)) * tuning.IconScale / tuning.IconBgScale;
        (Icon, Image, Colour, Width, Height, Anchor) = (icon, tuning.BgIcon, tuning.BgColor, plate, plate, Anchor.Centre);
        for (int i = 0; i < count; i++)
        {
            Children.Add(new Icon(icon.Sprites[i], first * MathF.Pow(tuning.MultipleMapIconFollowingIconScaleStep, i))
            {
                Anchor = Anchor.Centre,
                Colour = icon.Colour,
                Shift = tuning.MultipleMapIconOffset.AsVector2() * plate * (i - ((count - 1) / 2f)),
            });
        }
    }

    public MapIcon Icon { get; }
}
