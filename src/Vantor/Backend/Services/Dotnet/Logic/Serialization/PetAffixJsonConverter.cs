using Vantor.Combat.Pets;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A pet's passive effect on the wire.</summary>
sealed class PetAffixJsonConverter : PolymorphicJsonConverter<PetAffix>;
