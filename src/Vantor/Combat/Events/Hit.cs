namespace Vantor.Combat.Events;

/// <summary>The damage that an attack or a pet's skill dealt to one fighter. 0 means that it was dodged.</summary>
public readonly record struct Hit(CombatEntity Target, int Damage);
