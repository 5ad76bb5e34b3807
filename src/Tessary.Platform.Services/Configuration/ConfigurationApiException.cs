/*
 * Turns a failed answer of the configuration service into an exception with a status code and
 * typed details. FromPlatformNetworkResponse decodes the raw body and leaves the parsing to
 * FromJsonString; if that throws, it builds a substitute from the network's own error, so its
 * callers get an exception object either way.
 */
using System.Text;
using System.Text.Json;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Configuration;

/// <summary>A failure of the configuration service, in the error model of gRPC.</summary>
public sealed class ConfigurationApiException : Exception
{
    /// <summary>
    /// A copy, so that the converter stays out of PlatformJson.Options. ErrorDetailsConverter reads
    /// with those itself and would otherwise call itself without end.
    /// </summary>
    static readonly JsonSerializerOptions Format = new(PlatformJson.Options) { Converters = { new ErrorDetailsConverter() } };

    public ConfigurationApiException(string? message) : base(message) { }

    public ConfigurationApiException(string? message, Exception? innerException) : base(message, innerException) => Details = [];

    public StatusCode Code { get; init; }
    public List<SingleError>? Details { get; init; }
    public string ServiceName => "Configuration";

    /// <summary>Throws if the text is no status.</summary>
    public static ConfigurationApiException FromJsonString(string responseBody)
    {
        // Proxies and gateways say what they like in JSON.
        if (JsonSerializer.Deserialize<Status>(responseBody, Format) is not { Code: not (int)StatusCode.Ok } status)
            throw new JsonException("It holds no error code.");
        // The number is cast unchecked: 5 becomes NotFound, and an unlisted number is kept as it
        // is. OfType drops null entries, while a missing list stays null.
        return new(status.Message ?? "") { Code = (StatusCode)status.Code, Details = status.Details?.OfType<SingleError>().ToList() };
    }

    public static ConfigurationApiException FromPlatformNetworkResponse<T>(IPlatformNetworkResponse<T> response)
    {
        try
        {
            // A missing body becomes empty text, which is no JSON and so ends in the catch below.
            return FromJsonString(Encoding.UTF8.GetString(response.RawData ?? []));
        }
        catch (Exception error)
        {
            // The parsing error becomes the inner exception, and the network's message survives as
            // the description of a ResourceInfo.
            return new("Failed to parse Configuration error response", error)
            {
                Code = StatusCode.Unknown,
                Details = response.Error is { } failure
                    ? [new ResourceInfo("configuration", "configuration", "ConfigurationManager", failure.Message)]
                    : [],
            };
        }
    }

    public override string ToString()
    {
        // Code 5 with the message "gone" gives "ConfigurationApiException: gone. Code=NotFound
        // (5)". The stack trace isn't part of this text.
        string text = $"{ServiceName}ApiException: {Message}. Code={Code} ({(int)Code})";
        if (InnerException != null)
            text += $"\nCaused by {InnerException.Message}";
        if (Details is { Count: > 0 })
            text += $"\nDetails:{string.Concat(Details.Select(detail => $"\n\n{detail.Type}:\n{detail}"))}";
        return text;
    }

    sealed record Status(int Code, string? Message, List<SingleError?>? Details);
}
