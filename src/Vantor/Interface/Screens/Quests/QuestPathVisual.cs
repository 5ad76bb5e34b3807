using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>The dotted way from the town to one location on the quest map.</summary>
public sealed class QuestPathVisual : Element
{
    const float DotSpacing = 20;

    readonly Vector2[] _corners;

    /// <param name="corners">In canvas units from the map's top left corner, starting at the town.</param>
    public QuestPathVisual(string locationId, Vector2[] corners)
    {
        (Name, _corners, Anchor) = (locationId, corners, Anchor.Fill);
        Length = corners.Zip(corners.Skip(1), Vector2.Distance).Sum();
        for (float way = 0; way <= Length; way += DotSpacing)
        {
            var ink = new Board("dot") { Anchor = Anchor.Fill, Colour = Theme.Health };
            Vector2 corner = At(way) - new Vector2(8);
            Children.Add(new Board("dot") { Width = 16, Height = 16, Padding = 2.5f, Colour = Theme.Ink, Shift = corner, Children = { ink } });
        }
    }

    public string LocationId => Name;

    public Vector2 TargetLocation => _corners[^1];

    public float Length { get; }

    /// <summary>The point that lies this far along the way.</summary>
    public Vector2 At(float way)
    {
        for (int i = 1; i < _corners.Length; i++)
        {
            float stretch = Vector2.Distance(_corners[i - 1], _corners[i]);
            if (way < stretch)
                return Vector2.Lerp(_corners[i - 1], _corners[i], way / stretch);
            way -= stretch;
        }
        return TargetLocation;
    }
}
