using System.Text.Json;
using System.Text.Json.Serialization;
using CorvaneCore.FixedPoint;

namespace Vantor.Backend.Services.Dotnet.Logic.Serialization;

/// <summary>A fixed-point number travels as its raw integer, so that no bit is lost: 1 is 65536.</summary>
sealed class Fp32JsonConverter : JsonConverter<Fp32>
{
    public override Fp32 Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) => Fp32.FromRaw(reader.GetInt32());

    public override void Write(Utf8JsonWriter writer, Fp32 value, JsonSerializerOptions options) => writer.WriteNumberValue(value.RawValue);
}
