namespace Vantor.Gameplay.Dungeon;

/// <summary>How the hero is put out of a container's range.</summary>
public enum EscapeMode
{
    Teleport,
    FastWalkBack,
    Somersault,
}
