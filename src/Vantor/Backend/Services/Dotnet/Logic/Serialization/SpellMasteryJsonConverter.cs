using Vantor.Combat.Masteries;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A spell on the wire.</summary>
sealed class SpellMasteryJsonConverter : PolymorphicJsonConverter<SpellMastery>;
