namespace Vantor.Gameplay.Props;

/// <summary>Marks where a weapon's projectiles start.</summary>
public sealed class WeaponProjectileSpawnPoint : Component;
