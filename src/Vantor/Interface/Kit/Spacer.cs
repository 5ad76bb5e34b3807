namespace Vantor.Interface.Kit;

/// <summary>Takes the room that the others in a row or column leave.</summary>
public sealed class Spacer : Element
{
    public Spacer() => Grow = 1;
}
