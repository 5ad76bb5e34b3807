using Vantor.Combat.Pets;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A pet's skill on the wire.</summary>
sealed class PetActionJsonConverter : PolymorphicJsonConverter<PetAction>;
