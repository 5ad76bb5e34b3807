namespace Vantor.Combat.Pets;

/// <summary>What a pet does in a fight without being asked.</summary>
public abstract record PetAffix;
