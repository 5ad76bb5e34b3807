using CorvaneCore.Logging;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The run is one endless loop: the hero walks, and the interrupts race each other to stop him.</summary>
partial class DungeonMain
{
    /// <summary>So that a failure that comes back in every pass fills neither the log nor the screen.</summary>
    const float SecondsAfterFailure = 1;

    async Task RunLoopAsync(CancellationToken token)
    {
        while (true)
        {
            if (!await RunPassAsync(token).SurviveAsync(this))
                await RecoverAsync(token);

            // The losers of the race tidy up in the next frame, before the new one starts. Nor can a pass that ends at once freeze the game.
            await Frame.Next(token);
        }
    }

    Task RecoverAsync(CancellationToken token)
    {
        _search.RestTheOneInRange();
        _ui.CityBottomBar?.SetHighlightedButtonInstant(BottomBar.Selection.Town);
        _steering.IsEnabled = true;
        _playerController.AnimateStatusText("Something went wrong", Colour.White, 0);
        return Frame.Delay(SecondsAfterFailure, token);
    }

    async Task RunPassAsync(CancellationToken token)
    {
        using var pass = new RunPass(token);
        _arrivedAt = null;
        _steering.IsEnabled = true;
        using CancellationTokenRegistration stop = pass.Movement.Token.Register(() =>
        {
            Logger.LogTrace("Movement cancelled");
            _steering.OrNull?.IsEnabled = false;
        });
        await Frame.WhenAny(
            token,
            race => WhenEncounterInterruptAsync(pass, race),
            race => WhenMapButtonInterruptAsync(pass, race),
            race => _townBar?.WhenButtonInterruptCityAsync(pass, race) ?? WhenButtonInterruptDungeonAsync(pass, race),
            race => _endings.WhenEscapeButtonInterruptAsync(pass, race));
    }
}
