/*
 * Carries one incoming packet together with its line, so that it can be answered later. Replies
 * repeat its id, and messages are read and written in the server's current serializer, JSON or
 * binary.
 */
using System.Text;
using Google.Protobuf;

namespace Loopback;

/// <summary>A request or a notification that has reached a <see cref="GameServer"/>. It can be answered from any thread.</summary>
public sealed record GameRequest(GameLine Line, uint Id, string Route, byte[] Body)
{
    /// <summary>
    /// The server relies on this to leave unknown notifications without a refusal.
    /// </summary>
    public bool IsNotification => Id == 0;
    public string Text => Encoding.UTF8.GetString(Body);

    public T Read<T>() where T : IMessage, new() =>
        Line.SpeaksJson ? JsonParser.Default.Parse<T>(Text) : (T)new T().Descriptor.Parser.ParseFrom(Body);

    public void Answer(IMessage message) => Answer(Line.Encode(message));

    public void Answer(string text) => Answer(Encoding.UTF8.GetBytes(text));

    public void Answer(byte[] body) => Line.Send(GameLine.Kind.Answer, Id, "", body);

    /// <summary>
    /// Missing metadata becomes an empty map, since a protocol-buffer map can't be filled from
    /// null.
    /// </summary>
    public void Refuse(string code, string message, Dictionary<string, string>? metadata = null) =>
        Refuse(Line.Encode(new Protos.Error { Code = code, Msg = message, Metadata = { metadata ?? [] } }));

    public void Refuse(byte[] record) => Line.Send(GameLine.Kind.Error, Id, "", record);
}
