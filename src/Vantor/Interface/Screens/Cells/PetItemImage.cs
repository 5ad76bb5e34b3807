using Vantor.GameData;
using Vantor.Hero.Pets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>The cell of a pet: its face and level, a check mark on the one that comes along, and a badge for news.</summary>
public sealed class PetItemImage(float size = 132) : GoodsCell(size)
{
    bool _isEquipped;

    public void Configure(Pet pet, bool shouldShowNotification, bool isEquipped)
    {
        (Name, IsSelected, _isEquipped) = (pet.Name, isEquipped, isEquipped);
        Show(pet.InventorySprite, Rarity.Common);
        SetLevel(pet.PowerLevel);
        SetNotification(shouldShowNotification);
    }

    public void SetLevel(int level) => Amount.Text = $"{level}";

    /// <summary>The badge takes the place of the check mark.</summary>
    public void SetNotification(bool shouldShow)
    {
        Badge.Show(shouldShow ? "!" : null);
        Mark.Show(_isEquipped && !shouldShow ? "check" : null);
    }

    public void Select(bool isSelected) => IsSelected = isSelected;

    public void SetEquipped(bool isEquipped)
    {
        _isEquipped = isEquipped;
        SetNotification(Badge.IsActive);
        if (isEquipped)
            Flash();
    }
}
