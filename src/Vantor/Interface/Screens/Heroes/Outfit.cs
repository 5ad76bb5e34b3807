using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The hero between the four things that he wears. It can fold into a strip of the four, to make room for details.</summary>
public sealed class Outfit : Board
{
    const float SlotSize = 120, StripHeight = SlotSize + 24;

    /// <summary>In metres.</summary>
    const float FramedHeight = 1.95f;

    readonly Panel _figure = new() { Grow = 1 };
    readonly PortraitStage _stage = new(Theme.Story.WithAlpha(0.7f)) { Anchor = Anchor.Fill, Margin = new(70, 88, 70, 0) };
    readonly Label _name = new("Halvard", Style.Heading.At(32)) { TextAlign = Align.Centre };
    readonly Label _level = new() { Style = Style.Body.At(24), TextAlign = Align.Centre };
    readonly ProgressBar _experience = new(Theme.Experience, 32) { Name = "Experience", Margin = new(24, 0, 24, Theme.Gap) };

    PlayerController? _avatar;

    public Outfit() : base("inset")
    {
        _figure.Children.Add(_stage);
        _figure.Children.Add(new Column { Anchor = Anchor.AlongTop, Margin = new(0, Theme.Gap, 0, 0), Children = { _name, _level } });
        Children.Add(new Column { Anchor = Anchor.Fill, Children = { _figure, _experience } });
        Array.ForEach(Slots, Children.Add);
    }

    /// <summary>Weapon, armor, ring and boots.</summary>
    public InventoryItemImage[] Slots { get; } =
        [.. new[] { "sword", "armour", "ring", "boots" }.Select(icon => new InventoryItemImage(SlotSize, icon).Gliding())];

    public void Show(CharacterData hero)
    {
        Item?[] worn = [hero.Weapon, hero.Armor, hero.Ring, hero.Boots];
        string[] names = ["Weapon slot", "Armor slot", "Ring slot", "Boots slot"];
        foreach ((InventoryItemImage slot, Item? item, string name) in Slots.Zip(worn, names))
        {
            slot.Configure(item);
            (slot.Name, slot.IsEquipped) = (name, item is not null);
        }

        _level.Text = $"Level {hero.XpLevel}";
        (_experience.Text, _experience.Value) = Numbers.Experience(hero.XpLevel, hero.XpWithinLevel, XpLevelRecord.GetLevel(hero.XpLevel).XpForLevel);
        Pose(hero);
    }

    public void Arrange(bool showsFigure, bool showsExperience)
    {
        if (showsFigure && !_figure.IsActive)
            _figure.PopIn().Drop();
        (_figure.IsActive, _experience.IsActive) = (showsFigure, showsExperience);
        (Grow, Height) = showsFigure ? (1, (float?)null) : (0, StripHeight);
        foreach ((int index, InventoryItemImage slot) in Slots.Index())
            slot.Margin = showsFigure ? new(index < 2 ? 24 : 476, 130 + (index % 2 * 150), 0, 0) : new(34 + (index * 144), 12, 0, 0);
    }

    void Pose(CharacterData hero)
    {
        Template<PlayerController> look = PlayerController.Templates[hero.Avatar];
        _avatar ??= _stage.Booth.InitialiseWithRawImageTarget(_stage.Figure, look).Get<PlayerController>()!;
        _stage.Booth.FrameHeight(FramedHeight);
        _avatar.SetWeapon(hero.Weapon);
        CharacterPortraitRenderer.SetLayer(_avatar.Object, LayerNames.PhotoBooth);
    }
}
