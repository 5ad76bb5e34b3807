using Vantor.GameData;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Screens.Heroes;

partial class PetsPanel
{
    readonly ScrollList _list = new() { Anchor = Anchor.Fill };
    readonly Column _cells = new() { Anchor = Anchor.Top, Spacing = Theme.Inner };
    readonly PushButton _equip =
        new PushButton("Take along", Tone.Gold) { Width = 320, Height = 64, Key = Engine.Key.Enter, Sound = "equip" }.PoppingUp();
    readonly PushButton _unequip = new PushButton("Leave at home") { Width = 320, Height = 64 }.PoppingUp();
    readonly CountdownLabel _feedingTime = new();
    readonly FoodRequestItem[] _foodRequests = [.. Enumerable.Range(0, Pet.FoodRequestCount).Select(_ => new FoodRequestItem { Grow = 1 })];
    readonly Column _wishes = new() { Anchor = Anchor.Fill, Spacing = 14 };
    readonly EmptyNote _noWishes = new("pet_rest", Prose.PetGrown.Text);
    readonly PetSheet _sheet;

    public PetsPanel()
    {
        _sheet = new(new Row { Gather = Align.Centre, Children = { _equip, _unequip } }) { Width = 696, Anchor = Anchor.Fill };
        var renewal = new IconLabel("timer", "New ones in", 38, Style.Body.At(23).In(Theme.Muted));
        _wishes.Children.Add(new Row
        {
            Spacing = Theme.Near,
            Children = { new Label("Wishes", Style.Heading) { Grow = 1 }, renewal, _feedingTime },
        });
        Array.ForEach(_foodRequests, _wishes.Children.Add);

        _list.Items.Children.Add(_cells);
        Children.Add(new Board("inset") { Width = 200, Anchor = Anchor.Fill, Padding = new(24, 24, 4, 16), Children = { _list } });
        Children.Add(_sheet);
        Children.Add(new Panel { Grow = 1, Anchor = Anchor.Fill, Children = { _wishes, _noWishes } });
        Mark(_equip, InstructionTargetId.PetEquip, TooltipDirection.Up);
    }
}
