namespace Vantor.Gameplay.Dungeon;

/// <summary>How the hero is put out of a container's range.</summary>
public enum EscapeMode
{
    /// <summary>He is put there at once, facing as he did.</summary>
    Teleport,
    FastWalkBack,
    Somersault,
}
