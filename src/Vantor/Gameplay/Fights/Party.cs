using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Hero.Loot;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Fights;

/// <summary>The hero's side of a fight, as the run lends it to an encounter.</summary>
/// <param name="Pet">A phoenix's last dive destroys it, but its health and uses can still be read.</param>
sealed record Party(CharacterData Hero, PlayerController Avatar, PetController? Pet, DungeonUI UI, LootGenerator Loot)
{
    public int PetHealth => EnemyEncounter.GetCurrentPetHealth(Pet);

    /// <summary>A tiger has health and no limit; a dragon and a phoenix have uses and no health.</summary>
    public bool CanPetAct => Pet is { Health: > 0 } or { ActionUsagesLeft: > 0 };

    /// <summary>The corpse of a tiger is still there, but speeds nobody up.</summary>
    public bool IsPetAlive => Pet.OrNull is { } pet && (pet.Pet.InitialHealth == 0 || pet.Health > 0);
}
