using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Experiments.Backend;

/// <summary>Fills its object with the latest lines of the log, for scenes that have nothing else to show.</summary>
sealed class LogBoard : Component
{
    const int MostLines = 6;

    /// <summary>A sink of the log, which may be written from any thread.</summary>
    public static void Hear(LogEntry entry)
    {
        if (Game.Nearest is { } game)
            game.Post(() => game.World.Find<LogBoard>()?.Show(entry));
    }

    void Show(LogEntry entry)
    {
        if (Object.Children.Count == MostLines)
            Object.Children[0].DestroyNow();
        Colour colour = entry.Level switch { LogLevel.Error => Theme.Bad, LogLevel.Warning => Theme.Gold, _ => Theme.Parchment };
        Object.Children.Add(new Label(entry.Text.Split('\n')[0], Style.Body.At(24).In(colour)));
    }
}
