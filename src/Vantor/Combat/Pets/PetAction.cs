namespace Vantor.Combat.Pets;

/// <summary>What a pet does when the player sends it.</summary>
public abstract record PetAction;
