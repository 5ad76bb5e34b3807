namespace Karrow;

/// <summary>Hears of a change of a client's connection: one of the events in <see cref="KarrowConstants"/>, with up to two texts.</summary>
public delegate void NativeEventCallback(long client, int ev, string? arg1, string? arg2);
