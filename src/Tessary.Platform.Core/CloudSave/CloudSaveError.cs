namespace Tessary.Platform.CloudSave;

/// <inheritdoc cref="IPlatformCloudSaveError"/>
public sealed record CloudSaveError(int ErrorCode, string ErrorMessage) : IPlatformCloudSaveError;
