using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>One meal that a pet asks for. It shines while the hero has the fish; its screen hears the click and does the feeding.</summary>
public sealed class FoodRequestItem : Card
{
    readonly Cell _cell = new(132) { IsPassive = true };
    readonly Label _name = new() { Style = Style.Heading.At(28), Grow = 1, Wraps = false, Shrinks = true };
    readonly Label _amount = new() { Style = Style.Strong.At(32), Wraps = false };
    readonly IconLabel _experience = new("pet_experience", iconSize: 38, style: Style.Strong.At(26));
    readonly Label _hint = new() { Style = Style.Body.At(24) };
    readonly Icon _done = new("check", 64);
    readonly ResourceFlyer _flyer;
    bool _lacksFish;

    public FoodRequestItem()
    {
        _flyer = _experience.Icon.Add<ResourceFlyer>(flyer => flyer.Type = VantorResources.Resource.PetXp);
        var head = new Row { Spacing = Theme.Near, Children = { _name, _amount } };
        var words = new Column { Grow = 1, Spacing = 6, Children = { head, _experience, _hint } };
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = Theme.Inner, Children = { _cell, words, _done } });
        Add<TextTooltip>(tooltip => tooltip.Words = () => _lacksFish ? TextEntryRecord.GetTextForId("TooltipFishSources") : null);
    }

    /// <summary>The meal is still open, and the hero has the fish for it.</summary>
    public bool CanFeed { get; private set; }

    /// <param name="amount">How many of the fish the hero has.</param>
    public void Configure(FishRecord fish, int amount, int requiredAmount, bool wasFed)
    {
        (CanFeed, _lacksFish) = (!wasFed && amount >= requiredAmount, !wasFed && amount < requiredAmount);
        (Name, IsSelected, FixedLook) = ($"Feed {fish.Id}", CanFeed, wasFed ? Look.Disabled : null);
        _cell.Show(fish.Sprite, fish.Rarity);
        _cell.Opacity = wasFed ? 0.6f : 1;
        (_name.Text, _name.Colour) = (fish.Id, wasFed ? Theme.Muted : Theme.Of(fish.Rarity));
        _amount.Text = $"<color={(amount < requiredAmount ? "red" : "green")}>{amount}</color>/{requiredAmount}";
        _experience.Text = $"+{requiredAmount * fish.Xp}";
        Sound = _lacksFish ? "denied" : null;   // a meal has the pet's own voice
        (_hint.Text, _hint.Colour) = wasFed ? (Prose.PetFed.Text, Theme.Muted)
            : CanFeed ? ("Click to feed", Theme.Gold)
            : ($"You need {requiredAmount - amount} more.", Theme.Muted);
        (_amount.IsActive, _experience.IsActive, _done.IsActive) = (!wasFed, !wasFed, wasFed);
    }

    public void FeedEffectActivate()
    {
        _cell.PlayMotion("BadgePulse").Drop();
        _done.PopIn().Drop();
    }

    public void Fly(int amount, Element xpFlyerTarget) => ResourceFlyerCanvas.FlyTo(_flyer, amount, xpFlyerTarget);
}
