using System.Collections.Specialized;

namespace Tessary.Platform.RemoteConfig;

/// <summary>Downloads a document, and calls back with whether that worked and with the body.</summary>
public delegate void HTTPClientGet(
    string url, string path, string login, string password, Action<bool, string> callback, NameValueCollection queryParameters);
