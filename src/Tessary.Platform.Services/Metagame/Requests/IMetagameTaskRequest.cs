namespace Tessary.Platform.Metagame.Requests;

/// <summary>An awaitable request as its handler sees it.</summary>
interface IMetagameTaskRequest<TResponse> : IMetagameRequest, IMetagameTaskRequestReadOnly<TResponse>;
