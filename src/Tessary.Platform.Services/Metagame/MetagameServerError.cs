/*
 * Carries a request's error as an exception: the message goes to the base class, with null turned
 * into empty text, and the code and the same metadata dictionary stay readable beside it.
 */
using Tessary.Platform.Metagame.Utils;

namespace Tessary.Platform.Metagame;

/// <summary>A request's error, as the exception of its result.</summary>
public sealed class MetagameServerError(IMetagameError metagameError) : Exception(metagameError.Message ?? "")
{
    public string? Code { get; } = metagameError.Code;
    public IDictionary<string, object?>? Metadata { get; } = metagameError.Metadata;

    public override string ToString() => $"MetagameServerError: Code={Code}, Metadata={{{MetadataText.Of(Metadata)}}}, Exception={base.ToString()}";
}
