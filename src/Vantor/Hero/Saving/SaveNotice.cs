namespace Vantor.Hero.Saving;

/// <summary>What went wrong with loading. It waits in the preferences until the player is told, however often he closes the game before.</summary>
static class SaveNotice
{
    const string TroubleKey = "save_trouble", FileKey = "save_trouble_file";

    public static SaveTrouble Untold =>
        Enum.TryParse(Store.Text(TroubleKey), out SaveTrouble trouble) && Enum.IsDefined(trouble) ? trouble : SaveTrouble.None;

    /// <summary>Where the save of the latest notice was kept: a damaged file under its new name, any other within the sound file.</summary>
    public static string? Place => Path.GetDirectoryName(Store.FilePath) is { } folder && Store.Text(FileKey) is not "" and var file
        ? Path.Combine(folder, file)
        : Store.FilePath;

    static Preferences Store => Game.Current.Preferences;

    /// <summary>Of two troubles the worse is told. Doesn't save.</summary>
    public static void Post(SaveTrouble trouble)
    {
        if (trouble == SaveTrouble.None || trouble < Untold)
            return;
        Store.Set(TroubleKey, trouble.ToString());
        Store.Set(FileKey, Store.PutAside is [var damaged, ..] ? Path.GetFileName(damaged) : "");
    }

    public static void MarkTold()
    {
        Store.Remove(TroubleKey);
        Store.Save();
    }
}
