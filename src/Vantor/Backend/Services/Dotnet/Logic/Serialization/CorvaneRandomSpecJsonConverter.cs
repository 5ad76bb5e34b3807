using CorvaneCore.Random;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>The recipe of a fight's generator on the wire.</summary>
sealed class CorvaneRandomSpecJsonConverter : PolymorphicJsonConverter<ICorvaneRandomSpec>;
