using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>One page of the hero's screen. It keeps its state while another is shown.</summary>
public abstract class HeroPanel : Row
{
    protected HeroPanel() => (Grow, Spacing, IsActive) = (1, Theme.Far, false);

    /// <summary>Catches up with what the other pages have changed.</summary>
    /// <param name="shown">Ends when the page is left.</param>
    public abstract void Activate(CancellationToken shown);

    /// <summary>Lets a button ring like coins, and returns what flies them from it to the purse.</summary>
    protected static ResourceFlyer PayCoinsFrom(PushButton button)
    {
        button.Sound = "coin";
        return button.Add<ResourceFlyer>(flyer => (flyer.Type, flyer.UseTargetImageInsteadOfSource) = (VantorResources.Resource.Coins, true));
    }
}
