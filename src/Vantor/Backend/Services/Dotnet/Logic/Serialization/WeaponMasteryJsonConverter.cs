using Vantor.Combat.Masteries;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A weapon's mastery on the wire.</summary>
sealed class WeaponMasteryJsonConverter : PolymorphicJsonConverter<WeaponMastery>;
