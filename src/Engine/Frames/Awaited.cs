namespace Engine;

/// <summary>What a task waits for. With nothing but a token set, it is the next frame.</summary>
readonly record struct Awaited
{
    public required CancellationToken Token { get; init; }

    /// <summary>A second way to be cancelled, which saves linking two tokens.</summary>
    public CancellationToken OwnerToken { get; init; }

    public double Time { get; init; }

    public double UnscaledTime { get; init; }

    public Func<bool>? Condition { get; init; }

    /// <summary>The token that was cancelled, if one was.</summary>
    public CancellationToken? CancelledBy => Token.IsCancellationRequested ? Token : OwnerToken.IsCancellationRequested ? OwnerToken : null;

    public bool HasCome(GameTime now) => now.Elapsed >= Time && now.UnscaledElapsed >= UnscaledTime && (Condition is null || Condition());
}
