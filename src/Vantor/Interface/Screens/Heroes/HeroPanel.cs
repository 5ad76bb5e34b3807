using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>One page of the hero's screen. It keeps its state while another is shown.</summary>
public abstract class HeroPanel : Row
{
    protected HeroPanel() => (Grow, Spacing, IsActive) = (1, Theme.Far, false);

    /// <summary>Catches up with what the other pages have changed.</summary>
    /// <param name="shown">Ends when the page is left.</param>
    public abstract void Activate(CancellationToken shown);
}
