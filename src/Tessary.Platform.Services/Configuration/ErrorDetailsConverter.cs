/*
 * Reads each error detail twice: first as a plain SingleError to learn its type, then as the
 * record of that type. ConfigurationApiException registers it for the details of a status.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform.Configuration;

/// <summary>Reads a detail of an error as the kind that its "@type" names.</summary>
sealed class ErrorDetailsConverter : JsonConverter<SingleError>
{
    public override bool CanConvert(Type typeToConvert) => typeToConvert.IsAssignableTo(typeof(SingleError));

    public override SingleError? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // Takes the whole value off the reader, as a converter must, and allows the second
        // reading.
        var detail = JsonElement.ParseValue(ref reader);
        // The options passed in contain this converter, so using them here would recurse without
        // end.
        SingleError? plain = detail.Deserialize<SingleError>(PlatformJson.Options);
        // The prefix followed by "BadRequest" selects BadRequest. Renaming a record changes what
        // it matches; unknown types stay plain.
        return plain?.Type switch
        {
            SingleError.TypePrefix + nameof(RequestInfo) => detail.Deserialize<RequestInfo>(PlatformJson.Options),
            SingleError.TypePrefix + nameof(ResourceInfo) => detail.Deserialize<ResourceInfo>(PlatformJson.Options),
            SingleError.TypePrefix + nameof(BadRequest) => detail.Deserialize<BadRequest>(PlatformJson.Options),
            _ => plain,
        };
    }

    public override void Write(Utf8JsonWriter writer, SingleError value, JsonSerializerOptions options) =>
        throw new NotImplementedException("Details of errors are only read.");
}
