namespace Tessary.Platform.Metagame.Requests;

/// <summary>Makes the four kinds of request, and numbers them all in one sequence from 1.</summary>
interface IMetagameRequestFactory
{
    IMetagameQueueRequest BuildRequest<TResponse>(
        string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure, QueuedRequestOptions options);

    IMetagameRequest BuildRequest<TResponse>(string route, Func<object?> parameters, Action<TResponse> success, Action<IMetagameError> failure);

    IMetagameQueueTaskRequest<TResponse> BuildTaskRequest<TResponse>(string route, Func<object?> parameters, QueuedRequestOptions options);

    IMetagameTaskRequest<TResponse> BuildTaskRequest<TResponse>(string route, Func<object?> parameters);
}
