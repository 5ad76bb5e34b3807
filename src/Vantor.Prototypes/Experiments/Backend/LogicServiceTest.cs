using Tessary.Platform.Metagame;
using Vantor.Backend.Services.Dotnet.Logic;
using Vantor.Backend.Services.Dotnet.Logic.Api;
using Vantor.Prototypes.Experiments.Backend;

namespace Vantor.Scenes._Test.BackendTest;

/// <summary>Connects to the game's server, asks its logic service for a quest, and logs the answer. Failures are the service's to log.</summary>
public sealed class LogicServiceTest : Component
{
    protected override void OnStart() => Run(AskAsync);

    static async Task AskAsync(CancellationToken token)
    {
        IMetagameConnection connection = BackendScenes.Connection;
        await connection.Connect().WaitAsync(token);
        var request = new LogicRequest { Route = "/Quest/GenerateWithMgr", Method = LogicRequest.Types.Method.Post, Payload = "{}" };
        (LogicResponse? response, _) = await new LogicService(connection).Invoke(request, CancellationToken.None).WaitAsync(token);
        Log.Info($"Response {response}");
    }
}
