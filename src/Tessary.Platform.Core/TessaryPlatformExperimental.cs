using Tessary.Platform.CloudSave;

namespace Tessary.Platform;

/// <inheritdoc cref="IPlatformExperimental"/>
sealed record TessaryPlatformExperimental(IPlatformCloudSave CloudSave, IPlayerProfileManager PlayerProfileManager) : IPlatformExperimental;
