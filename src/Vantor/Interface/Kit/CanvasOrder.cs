namespace Vantor.Interface.Kit;

/// <summary>What lies in front of what, from back to front.</summary>
public static class CanvasOrder
{
    /// <summary>The transparent element that takes clicks on the world.</summary>
    public const int Ground = -100;

    /// <summary>What points at the world, and is covered by every screen.</summary>
    public const int Signs = 5;

    public const int TownTabs = 10;
    public const int Hud = 20;
    public const int Dialogs = 30;

    /// <summary>The parts of the HUD that stay bright while a dialog is open, such as level, trophies and coins in the town.</summary>
    public const int Counters = 40;

    public const int Toasts = 50;
    public const int Flyers = 60;

    /// <summary>The popups that stop the world, in front of all that stands still with it: news, flying icons, a dialog of the same moment.</summary>
    public const int Pause = 65;

    public const int Tooltips = 70;
}
