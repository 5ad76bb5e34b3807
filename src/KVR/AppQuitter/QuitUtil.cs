namespace KVR.AppQuitter;

/// <summary>The running game's <see cref="Quitter"/>.</summary>
public static class QuitUtil
{
    public static void Quit() => Game.Current.State<Quitter>().Quit();
}
