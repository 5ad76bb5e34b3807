namespace Vantor.Gameplay.Dungeon;

/// <summary>How the hero is put out of a container's range.</summary>
public enum EscapeMode
{
    /// <summary>He turns and trots off; only where something stands in his way is he put there at once.</summary>
    Teleport,
    FastWalkBack,
    Somersault,
}
