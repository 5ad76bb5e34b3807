namespace Tessary.Platform.CloudSave;

/// <summary>A public document, with its owner.</summary>
public interface ICloudSavePublicDocument<out T>
{
    string? AccountId { get; }
    T? Data { get; }
}
