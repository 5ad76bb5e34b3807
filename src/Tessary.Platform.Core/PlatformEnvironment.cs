namespace Tessary.Platform;

/// <summary>The deployments of the platform's servers. The names appear in the names of data folders.</summary>
public enum PlatformEnvironment { Sandbox, Internal, Alpha, Development, Staging, Production }
