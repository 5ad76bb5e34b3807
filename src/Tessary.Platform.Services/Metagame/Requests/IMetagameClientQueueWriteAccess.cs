namespace Tessary.Platform.Metagame.Requests;

/// <summary>What an error policy may do to the queue.</summary>
interface IMetagameClientQueueWriteAccess
{
    /// <summary>If it is the head, it goes, and the next one is sent.</summary>
    void FinishQueuedRequest(IMetagameQueueRequest request);

    /// <summary>Drops and cancels all queued requests. The one whose failure is being handled still delivers it.</summary>
    void ResetQueue();
}
