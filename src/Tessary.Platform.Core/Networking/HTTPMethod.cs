namespace Tessary.Platform.Networking;

/// <summary>The kinds of request that the services know.</summary>
public enum HTTPMethod { Unknown, Get, Post, Patch, Put }
