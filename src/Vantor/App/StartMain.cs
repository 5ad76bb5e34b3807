/*
 * Runs as a single task from OnStart: the tuning and table steps come first, then a check that the
 * hero exists, then the remaining cached content, and last the menu scene. Every step goes through
 * TryLoad, and the first that fails puts a message in the status label and ends the task, so the
 * menu isn't opened. The bar and label that the task writes to are set by the template.
 */
using CorvaneCore.Logging;
using Vantor.Backend.Services.Dotnet.Logic.Serialization;
using Vantor.GameData;
using Vantor.Hero;

namespace Vantor.App;

/// <summary>The loading screen: it reads one piece of the content in each frame, and then opens the menu.</summary>
public sealed partial class StartMain : Component
{
    public const string SceneName = "Start";

    const float MinimumSeconds = 2.5f;

    static readonly ILogger Logger = LogManager.GetLogger<StartMain>();

    Bar _progressBar = null!;
    Label _status = null!;

    protected override void OnStart() => Run(Load);

    async Task Load(CancellationToken token)
    {
        await Frame.Next(token);
        double start = Time.Elapsed;
        Logger.LogInformation($"Found {Preload.Tuning.Count} ScriptableSingletons");
        Logger.LogInformation($"Found {Preload.Tables.Count} CSV records");

        LoadStep[] steps = [.. Preload.Tuning, .. Preload.Tables];
        foreach ((int i, LoadStep step) in steps.Index())
        {
            if (!TryLoad(step))
                return;
            // With four steps the bar shows 0, 0.25, 0.5 and 0.75; it gets to 1 only after the
            // hero check below.
            _progressBar.Value = (float)i / steps.Length;
            await Frame.Next(token);
        }
        if (!PlayerState.IsInitialised)
        {
            ShowFailure("what your hero needs");   // the start has logged why
            return;
        }

        // Loading that took 1.8 s leaves a delay of 0.7 s; from 2.5 s on the delay is 0.
        float elapsed = (float)(Time.Elapsed - start), delay = MathF.Max(0, MinimumSeconds - elapsed);
        Logger.LogInformation($"Loading time: {elapsed:F2}s - additional delay: {delay:F2}s");
        _progressBar.Value = 1;
        // Started before the remaining content is read, so that both run at once: the reading uses
        // up the delay instead of adding to it.
        Task hold = Frame.Delay(delay, token);
        PayloadSerializer.WarmUp();
        foreach (LoadStep step in Preload.Rest)
        {
            await Frame.Next(token);
            if (!TryLoad(step))
                return;
        }
        await hold;
        Game.Scenes.Load(MenuMain.SceneName).Drop();
    }

    bool TryLoad(LoadStep step)
    {
        Logger.LogTrace($"Calling {step.Loader} on {step.Name}");
        try
        {
            step.Load();
            return true;
        }
        catch (Exception error)
        {
            Logger.LogError($"Loading {step.Name} failed: {error}");
            ShowFailure(step.Name);
            return false;
        }
    }

    void ShowFailure(string what) => _status.Text = $"The game can't read {what}. Please install it again; your save is safe.";
}
