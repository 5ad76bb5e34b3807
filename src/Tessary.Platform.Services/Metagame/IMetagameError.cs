namespace Tessary.Platform.Metagame;

/// <summary>Why a request has failed, be it on the server or on the way.</summary>
public interface IMetagameError
{
    string? Code { get; }
    string? Message { get; }
    IDictionary<string, object?>? Metadata { get; }
}
