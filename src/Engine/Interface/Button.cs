namespace Engine;

/// <summary>A picture that keeps presses to itself, also while nobody listens: they never reach the elements around it.</summary>
public class Button : Picture
{
    internal override bool HearsPresses => true;
}
