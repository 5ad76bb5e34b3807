using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Karrow.Transport;

/// <summary>One message on the wire, as the README lays it out.</summary>
readonly record struct Packet(PacketKind Kind, uint Id, string Text, byte[] Body)
{
    /// <summary>The most that may follow a packet's length.</summary>
    public const int MaxLength = 16 * 1024 * 1024;

    const int LengthSize = 4;

    /// <summary>The kind, the id and the length of the text.</summary>
    const int HeadSize = 1 + 4 + 2;

    public bool TextFits => Encoding.UTF8.GetByteCount(Text) <= ushort.MaxValue;
    public bool Fits => TextFits && Length <= MaxLength;

    long Length => HeadSize + Encoding.UTF8.GetByteCount(Text) + Body.LongLength;

    /// <summary>Takes the first packet off the bytes. Nothing is allocated until all of it has arrived, whatever length it claims.</summary>
    public static OperationStatus TryRead(ref ReadOnlySequence<byte> bytes, out Packet packet)
    {
        packet = default;
        var reader = new SequenceReader<byte>(bytes);
        if (!reader.TryReadBigEndian(out int length))
            return OperationStatus.NeedMoreData;
        if (length is < HeadSize or > MaxLength)
            return OperationStatus.InvalidData;
        if (!reader.TryRead(out byte kind) || !reader.TryReadBigEndian(out int id) || !reader.TryReadBigEndian(out short textLength))
            return OperationStatus.NeedMoreData;
        int bodyLength = length - HeadSize - (ushort)textLength;
        if (bodyLength < 0 || (PacketKind)kind is < PacketKind.Hello or > PacketKind.Heartbeat)
            return OperationStatus.InvalidData;
        if (!reader.TryReadExact((ushort)textLength, out var text) || !reader.TryReadExact(bodyLength, out var body))
            return OperationStatus.NeedMoreData;

        packet = new((PacketKind)kind, (uint)id, Encoding.UTF8.GetString(text), body.ToArray());
        bytes = reader.UnreadSequence;
        return OperationStatus.Done;
    }

    public byte[] ToBytes()
    {
        byte[] bytes = new byte[LengthSize + Length];
        Span<byte> head = bytes.AsSpan(LengthSize);
        int textLength = Encoding.UTF8.GetBytes(Text, head[HeadSize..]);
        BinaryPrimitives.WriteInt32BigEndian(bytes, head.Length);
        head[0] = (byte)Kind;
        BinaryPrimitives.WriteUInt32BigEndian(head[1..], Id);
        BinaryPrimitives.WriteUInt16BigEndian(head[5..], (ushort)textLength);
        Body.CopyTo(head[(HeadSize + textLength)..]);
        return bytes;
    }
}
