namespace Tessary.Platform.Metagame.Requests;

/// <summary>A request as its handler sees it.</summary>
interface IMetagameRequest : IMetagameRequestReadOnly
{
    bool IsCancelled { get; }

    /// <summary>The caller gets no answer. Whether it is still sent is up to the handler.</summary>
    void Cancel();

    /// <summary>Asks for the parameters and sends them. <paramref name="completion"/> hears of the end before the caller does.</summary>
    void Execute(IMetagameClient client, Action<IMetagameError?> completion);

    /// <summary>Tells the caller what was thrown when it was to be sent.</summary>
    void Fail(Exception error);
}
