namespace Karrow.Transport;

/// <summary>What a packet is. The numbers are those on the wire.</summary>
enum PacketKind : byte { Hello = 1, Welcome, Request, Answer, Error, Notification, Push, Kick, Heartbeat }
