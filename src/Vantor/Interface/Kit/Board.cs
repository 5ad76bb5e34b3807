namespace Vantor.Interface.Kit;

/// <summary>One of the panels, as a ground for other elements: "inset", "hud", "tooltip", "parchment", "toast", "frame".</summary>
public class Board : Picture
{
    public Board(string panel) => Image = $"panels/{panel}";
}
