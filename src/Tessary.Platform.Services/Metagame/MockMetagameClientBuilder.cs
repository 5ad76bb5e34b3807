using Google.Protobuf;

namespace Tessary.Platform.Metagame;

/// <summary>Makes clients for tests. They share its maps, so a route may still be mocked after they are built.</summary>
public sealed class MockMetagameClientBuilder
{
    readonly Dictionary<string, Func<object?, IMessage?>> _mockRoutes = [];

    public IMetagameClient FallbackClient { get; set; } = new DefaultFallbackMetagameClient();

    /// <summary>What its clients have subscribed to. Call one to push a message.</summary>
    public Dictionary<string, Action<IMessage?>> Subscriptions { get; } = [];

    /// <summary>Once for each route. The function gets a request's parameters and returns its answer.</summary>
    public void MockRoute(string route, Func<object?, IMessage?> callback) => _mockRoutes.Add(route, callback);

    public IMetagameClient Build() => new MockMetagameClient(FallbackClient, _mockRoutes, Subscriptions);
}
