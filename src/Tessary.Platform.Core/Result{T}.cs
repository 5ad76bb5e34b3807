namespace Tessary.Platform;

/// <summary>A value, or the exception that an operation hands back instead of throwing it. The default is a success.</summary>
public readonly struct Result<T>
{
    readonly Result _outcome;

    public Result(T value) => Value = value;

    public Result(Exception? exception) => _outcome = Result.Error(exception);

    public bool IsSuccessful => _outcome.IsSuccessful;
    public T? Value { get; }
    public Exception? Exception => _outcome.Exception;

    public static Result<T> Success(T value) => new(value);

    public static Result<T> Error(Exception? exception) => new(exception);

    public void Match(Action<T> onSuccess, Action<Exception?> onFailure)
    {
        T value = Value!;
        _outcome.Match(() => onSuccess(value), onFailure);
    }

    public void IfSuccess(Action<T> onSuccess)
    {
        if (IsSuccessful)
            onSuccess(Value!);
    }

    public void IfError(Action<Exception?> onError) => _outcome.IfError(onError);

    public override string ToString() =>
        $"Result: IsSuccessful={IsSuccessful}, Exception={{ {Exception?.ToString() ?? "null"} }}, Value={{ {Value?.ToString() ?? "null"} }}";
}
