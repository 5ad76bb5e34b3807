namespace Karrow;

/// <summary>Takes the transport's own log lines.</summary>
public delegate void NativeLogFunction(KarrowLogLevel level, string msg);
