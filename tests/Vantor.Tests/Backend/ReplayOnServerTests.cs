/*
 * Lets the running game win a fight, then has the server side compute the same fight again and
 * compares the two. The test plays a hand-made level against two local servers; when the game
 * posts its encounter, the handler replays the payload in a separate headless world. The request
 * and the replay's collector travel back to the test through a task, which the test awaits by
 * running the game. Both servers are fields, so they outlive the playthrough and are closed in
 * Dispose.
 */
using Loopback;
using Vantor.App;
using Vantor.Backend.Services.Dotnet.Logic;
using Vantor.Backend.Services.Dotnet.Logic.Api;
using Vantor.Backend.Services.Dotnet.Logic.Serialization;
using Vantor.Combat;
using Vantor.Combat.Replay;
using Vantor.GameData;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;
using Vantor.Tests.Gameplay.Dungeon;

namespace Vantor.Tests.Backend;

public sealed class ReplayOnServerTests : IDisposable
{
    static readonly Vector3 Guards = new(0, 0, 7);

    readonly WebServer _accounts = new();
    readonly GameServer _server = new();

    public void Dispose()
    {
        _server.Dispose();
        _accounts.Dispose();
    }

    [Fact]
    public void The_server_fights_the_games_fight_again_and_comes_to_the_same_end()
    {
        // Takes a single result: a second request would make SetResult throw inside the handler.
        TaskCompletionSource<(LogicRequest Request, SimulationStateCollector Again)> refought = new();
        _server.On<LogicRequest>("dotnet.logic.invoke", request =>
        {
            refought.SetResult((request, FightAgain(request.Payload)));
            return new LogicResponse { Payload = "{}" };
        });
        using var run = new Playthrough(
            level => level.Contain("Guards", Guards, range: 3, holder => HandMadeLevel.AddEnemies(holder, "skeleton_01", "skeleton_01")),
            prepare: hero => hero.AddMasteryLevel(MasteryType.Fireball, 1),
            setup: StartingWithAConnection());
        run.Hero.AddMana(1000);
        // The connection must stand before the fight begins, because the result of the fight is
        // sent over it.
        run.Game.Await(() => Main.Instance.LogicService.IsConnected);

        // Escape being forbidden marks the start of the fight, and escape being allowed again
        // marks its end below.
        run.WalkTo(Guards, () => !run.Hud.IsDungeonEscapeAllowed);
        int leastHealth = run.Hero.Health;   // the loot may heal him
        run.PressUntil(Key.Digit2, () =>
        {
            leastHealth = Math.Min(leastHealth, run.Hero.Health);
            return run.Hud.IsDungeonEscapeAllowed;
        });
        (LogicRequest sent, SimulationStateCollector again) = run.Game.Await(refought.Task);

        Assert.Equal(("Encounter/Resolve", LogicRequest.Types.Method.Post), (sent.Route, sent.Method));
        // The replay's own ticks, end states included, must serialize to exactly the text that the
        // game sent.
        Assert.Equal(sent.Payload, PayloadSerializer.Serialize(new SimulationSteps(again.InitialArguments, [.. again.Ticks])));
        Assert.Contains(again.Ticks, tick => tick.Arguments.SpellMastery != null);
        Assert.DoesNotContain(again.Ticks[^1].EndState.Monsters, monster => monster.Health > 0);
        Assert.Equal(leastHealth, again.Ticks[^1].EndState.Players[0].Health);
    }

    /// <summary>From the beginning and the player's orders alone, in a world of the server's own.</summary>
    static SimulationStateCollector FightAgain(string payload)
    {
        using HeadlessGame world = Game.Headless();
        (InitialArguments start, IReadOnlyList<Tick> ticks) = PayloadSerializer.Deserialize<SimulationSteps>(payload)!;
        var fight = new Simulation(
            start.TicksPerSecond, Enter(start.PlayerSpecs), Enter(start.MonsterSpecs), start.OneShotSpellMode, start.RandomSpec);
        // Hands over the arguments alone. The recorded end states are left out, so the new ones
        // are computed and the comparison means something.
        foreach (Tick tick in ticks)
            fight.TryTick(tick.Arguments);
        return fight.StateCollector;

        static CombatEntity[] Enter(CombatEntitySpec[] side) => [.. side.Select(spec => new CombatEntity(spec))];
    }

    /// <summary>The game's own start, which logs in and connects, without its last step into the loading screen.</summary>
    GameSetup StartingWithAConnection()
    {
        var startUp = new StartUp(new LogMonitoring(), environment =>
        {
            // The account server has to answer before the platform is built, since the start-up
            // steps log in through it.
            _accounts.Attach();
            _accounts.ServeAccounts();
            return GamePlatform.Builder(environment).WithMetagameConnection(GameServer.Host, _server.Port, "devstack", _server.Options()).Build();
        });
        return TestScenes.Setup with { Start = [.. startUp.Steps.SkipLast(1)] };
    }
}
