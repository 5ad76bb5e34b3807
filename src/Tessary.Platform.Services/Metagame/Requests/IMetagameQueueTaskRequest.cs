namespace Tessary.Platform.Metagame.Requests;

/// <summary>An awaitable request that waits for its turn.</summary>
interface IMetagameQueueTaskRequest<TResponse> : IMetagameQueueRequest, IMetagameTaskRequest<TResponse>;
