namespace Tessary.Platform.Metagame.Requests;

/// <summary>An awaitable request as its caller sees it.</summary>
interface IMetagameTaskRequestReadOnly<TResponse> : IMetagameRequestReadOnly, ITaskRequest<TResponse>;
