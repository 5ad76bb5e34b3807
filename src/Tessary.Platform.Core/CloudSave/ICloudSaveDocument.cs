namespace Tessary.Platform.CloudSave;

/// <summary>A private document, with the time at which this version was stored.</summary>
public interface ICloudSaveDocument<out T>
{
    string? DocumentId { get; }
    long TimestampInMilliseconds { get; }
    T? Data { get; }
}
