namespace Vantor.Gameplay.Triggers;

/// <summary>A prop that reacts when the hero's body touches one of its own.</summary>
public interface IPlayerTriggeredObject
{
    /// <param name="source">Where the hero is.</param>
    /// <param name="direction">His velocity.</param>
    /// <param name="force">His speed, in metres per second.</param>
    void OnPlayerInteract(Vector3 source, Vector3 direction, float force);
}
