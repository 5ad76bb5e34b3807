namespace Engine;

/// <summary>Something that the pointer did. Places and ways are in the units of a canvas that fills the window.</summary>
/// <param name="Way">The move since the event before.</param>
/// <param name="WasDragged">Whether it has left the place of the press by more than <see cref="Pointer.DragDistance"/>.</param>
/// <param name="Notches">The turn of the wheel, positive away from the player.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 Way, bool WasDragged, float Notches);
