using static Karrow.KarrowConstants;

namespace Karrow.Transport;

// The session's turn in each frame. Times are seconds on the library's clock, which goes on while the game is paused.
partial class Session
{
    const double Never = double.PositiveInfinity;
    const double HeartbeatInterval = 15;
    const double HeartbeatPatience = 30;

    readonly Queue<Action> _reports = [];
    bool _isAwake;

    /// <summary>When the present wait is over: that for the next try, for the welcome, for the next heartbeat or for its echo.</summary>
    double _alarm;

    double? _heartbeatSent;
    double _firstDeadline = Never;

    double In(double seconds) => seconds < 0 ? Never : library.Now + seconds;

    /// <summary>Keeps a callback for the session's next turn, so that it never runs inside the call that was its cause.</summary>
    void Report(Action callback)
    {
        _reports.Enqueue(callback);
        Wake();
    }

    void Wake()
    {
        if (!_isAwake)
            TakeTurns().Drop();
    }

    /// <summary>Runs only while there is something to wait for, and no longer than the game.</summary>
    async Task TakeTurns()
    {
        _isAwake = true;
        try
        {
            while (State != KarrowClientState.Inited || _reports.Count > 0)
            {
                library.GameOver.ThrowIfCancellationRequested();
                await Frame.Next(library.GameOver);
                TakeTurn();
            }
        }
        finally
        {
            HangUp(KarrowClientState.Inited);
            _isAwake = false;
        }
    }

    void TakeTurn()
    {
        // Whatever is called back may hang up or dial anew; what that has to report comes before all later packets.
        for (int unread = _line?.Unread ?? 0; DeliverReports(); unread--)
        {
            if (unread == 0 || _line is null || !_line.TryTake(out Packet packet))
            {
                Watch();
                return;
            }
            Receive(packet);
        }
    }

    /// <summary>Returns whether they have caused no new ones.</summary>
    bool DeliverReports()
    {
        for (int due = _reports.Count; due > 0; due--)
            _reports.Dequeue()();
        return _reports.Count == 0;
    }

    void Watch()
    {
        if (_line?.Failure is { } failure)
            Lose(failure);
        else if (State == KarrowClientState.Connected && _line!.HasSpoken() && _heartbeatSent != null)
            _alarm = In(HeartbeatPatience);   // the echo may have to wait behind a long answer
        else if (State != KarrowClientState.Inited && library.Now >= _alarm)
            RingAlarm();
        if (library.Now >= _firstDeadline)
            FailOverdue();
        DeliverReports();
    }

    void RingAlarm()
    {
        if (_line is null)
        {
            Dial();
        }
        else if (State == KarrowClientState.Connected && _heartbeatSent is null)
        {
            _line.Send(new(PacketKind.Heartbeat, 0, "", []));
            (_heartbeatSent, _alarm) = (library.Now, In(HeartbeatPatience));
        }
        else
        {
            Lose(new TimeoutException("The server didn't answer in time."));
        }
    }

    void HearHeartbeat()
    {
        if (_heartbeatSent is { } sent)
            (Quality, _reconnects) = ((int)Math.Round((library.Now - sent) * 1000), 0);
        Rest();
    }

    void Rest() => (_heartbeatSent, _alarm) = (null, In(HeartbeatInterval));

    void FailOverdue()
    {
        double now = library.Now;
        Fail(_open.Where(request => request.Value.Deadline <= now).Select(request => request.Key), KcRcTimeout);
        _firstDeadline = _open.Count == 0 ? Never : _open.Values.Min(request => request.Deadline);
    }
}
