namespace Tessary.Platform.CloudSave;

/// <summary>Why a document wasn't fetched or published.</summary>
public interface IPlatformCloudSaveError : IPlatformError;
