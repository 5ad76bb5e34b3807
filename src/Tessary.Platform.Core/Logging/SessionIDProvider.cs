namespace Tessary.Platform.Logging;

/// <summary>One random id for all loggers of a game.</summary>
public sealed class SessionIDProvider : ISessionIDProvider
{
    public string GetSessionID() => Game.Current.State<Session>().Id;

    sealed class Session
    {
        public string Id { get; } = Guid.NewGuid().ToString();
    }
}
