namespace KVR.AppQuitter;

/// <summary>Leaves the application as a phone does: it goes out of sight, and runs on.</summary>
public sealed class Quitter
{
    IAppQuitter? _appQuitter;

    /// <summary>A way to leave the application.</summary>
    public interface IAppQuitter
    {
        void Quit();
    }

    public void Quit() => (_appQuitter ??= new AndroidMoveTaskToBackQuitter()).Quit();

    /// <summary>Closes the window.</summary>
    public sealed class EngineAppQuitter : IAppQuitter
    {
        public void Quit() => Game.Current.State<Display>().IsToClose = true;
    }

    /// <summary>Minimises the window.</summary>
    public sealed class AndroidMoveTaskToBackQuitter : IAppQuitter
    {
        public void Quit() => Game.Current.State<Display>().IsToMinimise = true;
    }
}
