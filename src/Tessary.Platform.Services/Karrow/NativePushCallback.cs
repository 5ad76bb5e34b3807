namespace Karrow;

/// <summary>Hears what the server sends to a client unasked.</summary>
public delegate void NativePushCallback(long client, string route, byte[] payload);
