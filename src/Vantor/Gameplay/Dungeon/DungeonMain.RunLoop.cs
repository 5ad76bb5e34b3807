namespace Vantor.Gameplay.Dungeon;

/// <summary>The run is one endless loop: the hero walks, and the interrupts race each other to stop him.</summary>
partial class DungeonMain
{
    async Task RunLoopAsync(CancellationToken token)
    {
        while (true)
        {
            await RunPassAsync(token);

            // The losers of the race tidy up in the next frame, before the new one starts. Nor can a pass that ends at once freeze the game.
            await Frame.Next(token);
        }
    }

    async Task RunPassAsync(CancellationToken token)
    {
        using var pass = new RunPass(token);
        _arrivedAt = null;
        _steering.IsEnabled = true;
        using CancellationTokenRegistration stop = pass.Movement.Token.Register(() => _steering.OrNull?.IsEnabled = false);
        await Frame.WhenAny(
            token,
            race => WhenEncounterInterruptAsync(pass, race),
            race => WhenMapButtonInterruptAsync(pass, race),
            race => SceneIsQuestLocation ? WhenButtonInterruptDungeonAsync(pass, race) : WhenButtonInterruptCityAsync(pass, race),
            race => WhenEscapeButtonInterruptAsync(pass, race));
    }
}
