using Tessary.Platform.Networking;

namespace Tessary.Platform.Shared;

/// <summary>How to reach one operation of a service. The path is the whole address.</summary>
readonly record struct ServiceRoute(HTTPMethod Method, string Path);
