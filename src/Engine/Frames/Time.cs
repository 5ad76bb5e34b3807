namespace Engine;

/// <summary>A short way to the <see cref="GameTime"/> of the running game.</summary>
public static class Time
{
    public static float Delta => Now.Delta;
    public static double Elapsed => Now.Elapsed;

    public static float UnscaledDelta => Now.UnscaledDelta;
    public static double UnscaledElapsed => Now.UnscaledElapsed;

    /// <inheritdoc cref="GameTime.Scale"/>
    public static float Scale
    {
        get => Now.Scale;
        set => Now.Scale = value;
    }

    static GameTime Now => Game.Current.Time;

    /// <inheritdoc cref="GameTime.Pause"/>
    public static IDisposable Pause() => Now.Pause();
}
