namespace Tessary.Platform;

/// <summary>Success, or the exception that an operation hands back instead of throwing it. The default is a success.</summary>
public readonly struct Result(Exception? exception)
{
    readonly OperationResult _outcome = OperationResult.Error;

    public static Result Success => default;

    public bool IsSuccessful => _outcome == OperationResult.Success;
    public Exception? Exception => exception;

    public static Result Error(Exception? exception) => new(exception);

    public void Match(Action onSuccess, Action<Exception?> onFailure)
    {
        if (IsSuccessful)
            onSuccess();
        else
            onFailure(_outcome == OperationResult.Error ? Exception : new ArgumentOutOfRangeException(null, _outcome, "Unknown outcome."));
    }

    public void IfSuccess(Action onSuccess)
    {
        if (IsSuccessful)
            onSuccess();
    }

    public void IfError(Action<Exception?> onError)
    {
        if (_outcome == OperationResult.Error)
            onError(Exception);
    }

    public override string ToString() => $"Result: IsSuccessful={IsSuccessful} Exception={Exception?.ToString() ?? "null"}";
}
