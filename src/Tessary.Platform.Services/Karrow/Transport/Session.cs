/*
 * Keeps one client connected: Connect dials a line and sends its hello, a Welcome packet makes the
 * state Connected, and Lose either plans another dial or gives up. Work is done in TakeTurn, once
 * a frame, which delivers queued reports, hands packets to Receive and then watches the alarm and
 * the deadlines. Sent requests wait in _open until an answer, an error, a deadline or HangUp takes
 * them out. While the state is Connected, _line isn't null; while it is Connecting, a null _line
 * means a pause before the next dial. HangUp must come before Dial, or the old line would be
 * overwritten unclosed.
 */
using static Karrow.KarrowConstants;

namespace Karrow.Transport;

/// <summary>One client of the transport, across all the lines that it dials. It lives on the game's thread.</summary>
sealed partial class Session(TcpKarrowLibrary library, long handle, bool enableTls, bool enableReconnect, int connectionTimeout)
{
    /// <summary>The seconds before each try to win a lost connection back.</summary>
    static readonly double[] ReconnectPauses = [0.1, 1, 2, 4, 8];

    readonly OrderedDictionary<int, NativeEventCallback> _eventHandlers = [];
    readonly Dictionary<uint, OpenRequest> _open = [];
    Destination? _destination;
    Line? _line;
    int _lastHandlerId;

    /// <summary>How many pauses have begun since a line last stood long enough for a heartbeat's echo.</summary>
    int _reconnects;

    public KarrowClientState State { get; private set; }
    public string Serializer { get; private set; } = SerializerProtobuf;
    /// <summary>
    /// The last heartbeat's round trip in milliseconds, or -1 before the first echo. Hanging up
    /// doesn't reset it.
    /// </summary>
    public int Quality { get; private set; } = -1;
    public NativePushCallback? PushHandler { get; set; }

    public int AddEventHandler(NativeEventCallback handler)
    {
        _eventHandlers.Add(++_lastHandlerId, handler);
        return _lastHandlerId;
    }

    /// <summary>
    /// Handlers are looked up when an event is delivered, so one removed after Raise but before the
    /// next turn misses that event.
    /// </summary>
    public void RemoveEventHandler(int id) => _eventHandlers.Remove(id);

    /// <summary>A connection that stands is kept, and announced once more, if it is the one that is asked for.</summary>
    public int Connect(Destination destination)
    {
        if (!destination.IsValid)
            return KcRcInvalidArg;
        if (!destination.HandshakeIsJson)
            return KcRcInvalidJson;

        // A client that is still connecting doesn't pass this test, even for the same destination:
        // it hangs up and dials afresh.
        if (State == KarrowClientState.Connected && destination == _destination)
        {
            Raise(KcEvConnected);
            return KcRcOk;
        }
        HangUp(KarrowClientState.Connecting);
        (_destination, _reconnects) = (destination, 0);
        Dial();
        // The state is no longer Inited here, so the turns go on. KcRcOk means that dialling has
        // begun; the outcome arrives as an event.
        Wake();
        return KcRcOk;
    }

    public void Disconnect()
    {
        if (State == KarrowClientState.Inited)
            return;
        // Hanging up first queues the resets of the open requests ahead of the disconnect event.
        HangUp(KarrowClientState.Inited);
        Raise(KcEvDisconnect);
    }

    public int Request(Packet request, int timeout, Action<long, uint, byte[]> onAnswer, Action<long, uint, KarrowBindingError> onError)
    {
        // Answers are matched by id alone, so an id still in use is refused before anything is
        // sent. On a code other than KcRcOk neither callback will run.
        int code = _open.ContainsKey(request.Id) ? KcRcInvalidArg : Send(request);
        if (code != KcRcOk)
            return code;
        // A negative timeout means no deadline. With the clock at 100, a timeout of 10 gives 110.
        var open = new OpenRequest(In(timeout), onAnswer, onError);
        _open.Add(request.Id, open);
        // May be earlier than needed once its request is answered; FailOverdue then finds nothing
        // due and works out the next one.
        _firstDeadline = Math.Min(_firstDeadline, open.Deadline);
        return KcRcOk;
    }

    public void Notify(Packet notification, Action<KarrowBindingError> onResult)
    {
        int code = Send(notification);
        // Even a refusal is reported in a later turn, not inside this call.
        Report(() => onResult(new(code)));
    }

    int Send(Packet packet)
    {
        if (State != KarrowClientState.Connected)
            return KcRcInvalidState;
        if (string.IsNullOrEmpty(packet.Text) || !packet.TextFits)
            return KcRcInvalidRoute;
        // The text is known to fit by now, so it is the body that is too long: with a route of 10
        // bytes it may have 16777216 - 7 - 10 = 16777199.
        if (!packet.Fits)
            return KcRcInvalidArg;
        _line!.Send(packet);
        return KcRcOk;
    }

    void Dial()
    {
        library.Log(KarrowLogLevel.Debug, $"Dialling {_destination}.");
        // The trust is read at each dial, so a change to it reaches the next line and not the
        // present one. A host that isn't loopback gets it even if enableTls is false.
        _line = new(_destination!.Host, _destination.Port, enableTls || Trust.NeedsTls(_destination.Host) ? library.Trust : null);
        // Goes straight to the line, since Send refuses packets until the state is Connected.
        _line.Send(_destination.Hello);
        _alarm = In(connectionTimeout);
    }

    void Receive(Packet packet)
    {
        switch (packet.Kind, State)
        {
            case (PacketKind.Welcome, KarrowClientState.Connecting):
                (State, Serializer) = (KarrowClientState.Connected, packet.Text);
                // Replaces the connection's time-out by the heartbeat's interval, and forgets a
                // heartbeat sent on an earlier line.
                Rest();
                library.Log(KarrowLogLevel.Info, $"Connected to {_destination}.");
                Raise(KcEvConnected);
                break;
            case (PacketKind.Kick, _):
                HangUp(KarrowClientState.Inited);
                Raise(KcEvKickedByServer);
                break;
            case (PacketKind.Answer, KarrowClientState.Connected):
                // An answer to a request that has already timed out finds no entry and is dropped.
                // Removal comes before the callback, which may therefore use the id again.
                if (_open.Remove(packet.Id, out OpenRequest answered))
                    answered.OnAnswer(handle, packet.Id, packet.Body);
                break;
            case (PacketKind.Error, KarrowClientState.Connected):
                if (_open.Remove(packet.Id, out OpenRequest refused))
                    refused.OnError(handle, packet.Id, new(KcRcServerError, packet.Body));
                break;
            case (PacketKind.Push, KarrowClientState.Connected):
                PushHandler?.Invoke(handle, packet.Text, packet.Body);
                break;
            case (PacketKind.Heartbeat, KarrowClientState.Connected):
                HearHeartbeat();
                break;
            default:
                Lose(new InvalidDataException($"The server sent a packet of the kind {packet.Kind} out of turn."));
                break;
        }
    }

    void Lose(Exception failure)
    {
        library.Log(KarrowLogLevel.Warn, $"The line to {_destination} has failed: {failure.Message}");
        // Read before HangUp changes the state.
        bool stood = State == KarrowClientState.Connected;
        bool isFirstTry = !stood && _reconnects == 0;
        // After a standing line is lost, five dials follow, after pauses of 0.1, 1, 2, 4 and 8
        // seconds; if the fifth fails too, _reconnects is 5 and the session gives up. A welcome
        // alone doesn't reset the count.
        bool triesAgain = !isFirstTry && enableReconnect && _reconnects < ReconnectPauses.Length;

        // HangUp alone would merely Close a line that was connected.
        _line!.Abort();
        HangUp(triesAgain ? KarrowClientState.Connecting : KarrowClientState.Inited);
        if (stood && failure is InvalidDataException)
            Raise(KcEvProtoError, failure);
        // With _line null, the alarm makes RingAlarm dial. No event tells of the pause.
        if (triesAgain)
            _alarm = In(ReconnectPauses[_reconnects++]);
        else
            Raise(isFirstTry ? KcEvConnectFailed : KcEvUnexpectedDisconnect, failure);
    }

    /// <summary>Ends the line and all that waits for it.</summary>
    void HangUp(KarrowClientState next)
    {
        if (State == KarrowClientState.Connected)
            _line!.Close();
        else
            _line?.Abort();
        (_line, State) = (null, next);
        // Open requests aren't sent again on a new line. The state is set first because reporting
        // may start the turns, which look at it.
        Fail(_open.Keys, KcRcReset);
    }

    void Fail(IEnumerable<uint> requests, int code)
    {
        // Copied because the loop removes from _open, which the sequence may be reading; sorted so
        // that callbacks run by ascending id.
        foreach (uint id in requests.Order().ToArray())
        {
            _open.Remove(id, out OpenRequest request);
            Report(() => request.OnError(handle, id, new(code)));
        }
    }

    void Raise(int ev, Exception? failure = null)
    {
        string? kind = failure is null ? null : library.ReturnCodeText(failure switch
        {
            TimeoutException => KcRcTimeout,
            FileNotFoundException or DirectoryNotFoundException => KcRcNoSuchFile,
            _ => KcRcTransError,
        });
        Report(() =>
        {
            // A connection that was closed again before it could be announced isn't.
            if (ev == KcEvConnected && State != KarrowClientState.Connected)
                return;
            // Copied so that a handler may add or remove handlers while the event goes round.
            foreach (NativeEventCallback handler in _eventHandlers.Values.ToArray())
                handler(handle, ev, kind, failure?.Message);
        });
    }

    readonly record struct OpenRequest(double Deadline, Action<long, uint, byte[]> OnAnswer, Action<long, uint, KarrowBindingError> OnError);
}
