/*
 * Carries the transport's answers, errors, pushes and connection events to the IKarrowListener of
 * the client they name. Each of these callbacks passes a step to the QueueDispatcher, which
 * decides when and on which thread the listener is called. Error records are decoded before that,
 * in the form that the client uses at that moment. What comes for a client without a listener is
 * dropped.
 */
using System.Text.Json;
using static Karrow.KarrowConstants;
using static Karrow.ProtobufSerializer;

namespace Karrow;

// What the transport reports, on its way to the listeners. No failure goes back into the transport.
partial class StaticKarrowBinding
{
    static KarrowError CreateKarrowError(byte[] record, SerializationFormat format)
    {
        if (format == SerializationFormat.Protobuf)
        {
            Protos.Error binary = Protos.Error.Parser.ParseFrom(record);
            return new(binary.Code, binary.Msg, binary.Metadata);
        }
        JsonElement json = JsonElement.Parse(record);
        // A record without metadata, or with null there, yields an empty dictionary. But code and
        // msg are required: if either is missing or null this throws, and ReadServerError makes an
        // internal error of it.
        var metadata = json.TryGetProperty("metadata", out JsonElement map) ? map.Deserialize<Dictionary<string, string>>() : null;
        return new(TextOf("code"), TextOf("msg"), metadata ?? []);

        string TextOf(string member) => json.GetProperty(member).GetString() ?? throw new JsonException($"The error's \"{member}\" is null.");
    }

    /// <summary>
    /// The listener is looked up when the step runs, so an answer still queued when the client is
    /// disposed goes nowhere.
    /// </summary>
    void OnRequest(long client, uint rid, byte[] body) => Dispatch(() => ListenerOf(client)?.OnRequestResponse(rid, body));

    void OnError(long client, uint rid, KarrowBindingError failure)
    {
        // Only the server's own error has a record to read. Other codes, such as KcRcTimeout (-2),
        // give an error whose Code is the transport's text for the number.
        KarrowError error = failure.Code == KcRcServerError
            ? ReadServerError(client, failure.Buffer ?? [])
            : new(RcToStr(failure.Code), "Internal Karrow error");
        Dispatch(() => ListenerOf(client)?.OnRequestError(rid, error));
    }

    /// <summary>Also a record that can't be read must end its request.</summary>
    KarrowError ReadServerError(long client, byte[] record)
    {
        try
        {
            return CreateKarrowError(record, ClientSerializer(client));
        }
        catch (Exception error)
        {
            Log.Error(error);
            return KarrowError.Internal($"Failed to decode the server's error: {error.Message}");
        }
    }

    void OnPush(long client, string route, byte[] payload)
    {
        // Unlike an answer, a push finds its listener before it is queued, and the step holds on
        // to it, so it still reaches the listener if the client is disposed meanwhile.
        if (ListenerOrNote(client) is { } listener)
            Dispatch(() => listener.OnUserDefinedPush(route, payload));
    }

    void OnEvent(long client, int ev, string? arg1, string? arg2)
    {
        Note($"OnEvent - BEGIN ev={EvToStr(ev)} client={client}");
        if (arg1 != null)
            Note($"OnEvent - msg={arg1}");
        if (ListenerOrNote(client) is not { } listener)
            return;
        Dispatch(() => Tell(listener, ev, new(arg1, arg2)));
        // With a queue, this says only that the step was handed over; Tell may run later.
        Note("OnEvent - END");
    }

    void Tell(IKarrowListener listener, int ev, NetworkError error)
    {
        // Events without a case, such as KcEvReconnectStarted (9), tell the listener nothing.
        switch (ev)
        {
            case KcEvConnected:
                listener.OnNetworkEvent(KarrowNetWorkState.Connected, null);
                break;
            case KcEvConnectError or KcEvConnectFailed:
                listener.OnNetworkEvent(KarrowNetWorkState.FailToConnect, error);
                break;
            // The null error sets this apart from KcEvUnexpectedDisconnect, which gives the same
            // state with an error.
            case KcEvDisconnect:
                listener.OnNetworkEvent(KarrowNetWorkState.Disconnected, null);
                break;
            // One event gives two states, so a handler that watches only for Disconnected hears of
            // a kick too.
            case KcEvKickedByServer:
                listener.OnNetworkEvent(KarrowNetWorkState.Kicked, null);
                listener.OnNetworkEvent(KarrowNetWorkState.Disconnected, null);
                break;
            case KcEvUnexpectedDisconnect:
                listener.OnNetworkEvent(KarrowNetWorkState.Disconnected, error);
                break;
            case KcEvProtoError:
                listener.OnNetworkEvent(KarrowNetWorkState.Error, error);
                break;
        }
        Note("OnEvent - main thread END");
    }

    void OnNotify(KarrowBindingError result) => Note($"OnNotify | rc={RcToStr(result.Code)}");

    IKarrowListener? ListenerOrNote(long client)
    {
        IKarrowListener? listener = ListenerOf(client);
        if (listener is null)
            Note($"OnEvent - no listener fond for client ev={client}");
        return listener;
    }

    void Dispatch(Action step)
    {
        // A dispatcher that runs steps at once lets a handler's exception surface here, where it
        // is logged and stopped.
        try
        {
            QueueDispatcher.Dispatch(step);
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }
}
