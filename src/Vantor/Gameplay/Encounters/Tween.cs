namespace Vantor.Gameplay.Encounters;

/// <summary>A motion that a level's designer hangs on an event: <c>() => bridge.MoveTo(lowered, 1.5f)</c>.</summary>
public delegate Task Tween();
