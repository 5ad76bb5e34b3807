using Google.Protobuf.WellKnownTypes;
using Tessary.Platform;
using Tessary.Platform.Metagame;
using Vantor.Prototypes.Experiments.Backend;

namespace Vantor.Scenes._Test.BackendTest;

/// <summary>Connects to the game's server, pings it, and writes into the log how that went.</summary>
public sealed class BackendConnectionTest : Component
{
    protected override void OnStart() => Run(PingAsync);

    static async Task PingAsync(CancellationToken token)
    {
        IMetagameConnection connection = BackendScenes.Connection;
        Result connected = await connection.Connect().WaitAsync(token);

        // Said at once: the ping will wait in the queue for as long as there is no connection.
        connected.IfError(error => Log.Error($"The connection failed: {error?.Message}"));

        Task<Result<Int32Value>> ping =
            connection.QueueRequest<Int32Value>("metagame.ping.ping", () => new Int32Value { Value = 1 }, options: default).Response;
        Result<Int32Value> answer = await ping.WaitAsync(token);
        if (!answer.IsSuccessful)
            Log.Error($"The ping failed: {answer.Exception?.Message}");
        else if (connected.IsSuccessful)
            Log.Info("Great SUCCESS!");
    }
}
