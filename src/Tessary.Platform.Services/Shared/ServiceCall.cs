using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Shared;

/// <summary>What the users of <see cref="ServiceCall{TAnswer}"/> have in common.</summary>
static class ServiceCall
{
    /// <summary>For requests that move money. Nothing marks a repeat for the server, so a lost answer must never be asked for again.</summary>
    public static PlatformNetworkingOptions SingleAttempt => new(30, 0, 1);

    /// <summary>A member that an answer is useless without.</summary>
    public static T Required<T>([NotNull] T? member, [CallerArgumentExpression(nameof(member))] string name = "") where T : class =>
        member ?? throw new JsonException($"The answer lacks {name}.");

    /// <summary>Hands on a model as it came, once it is sure that <paramref name="encode"/> won't throw on it later.</summary>
    public static TModel Encodable<TModel, TEntity>(TModel model, Func<TModel, TEntity> encode)
    {
        encode(model);
        return model;
    }

    /// <summary>The "ResponseError" of store and wallet, or null for a response without an error.</summary>
    /// <param name="noException">What stands under "deserializationException" where there was none. Null leaves the key out.</param>
    public static Error? ResponseError<T>(IPlatformNetworkResponse<T> response, string? noException) => response.Error is { } error
        ? ResponseError(
            error.Message,
            response.StatusCode,
            response.RawData is { Length: > 0 } body ? Encoding.UTF8.GetString(body) : null,
            response.DeserializationException?.ToString() ?? noException)
        : null;

    public static Error ResponseError(string message, int statusCode, string? response, string? deserializationException)
    {
        OrderedDictionary<string, object?> metadata = new() { ["statusCode"] = statusCode, ["response"] = response };
        if (deserializationException is not null)
            metadata["deserializationException"] = deserializationException;
        return new("ResponseError", message, metadata);
    }
}
