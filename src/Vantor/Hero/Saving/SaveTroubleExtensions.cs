using System.Text.RegularExpressions;
using Vantor.GameData;

namespace Vantor.Hero.Saving;

/// <summary>The troubles of a save in words for the player.</summary>
public static class SaveTroubleExtensions
{
    /// <summary>None when there is nothing to tell. It ends with the place on the disk that it speaks of.</summary>
    public static string? GetText(this SaveTrouble trouble) =>
        trouble == SaveTrouble.None ? null : $"{TextEntryRecord.GetTextForId($"Save{trouble}")}\n\n{InLines(PlaceOf(trouble) ?? "")}".TrimEnd();

    static string? PlaceOf(SaveTrouble trouble) => trouble == SaveTrouble.CannotWrite ? Game.Current.Preferences.FilePath : SaveNotice.Place;

    /// <summary>A path has no blanks to wrap at. It is broken after a folder where it can be.</summary>
    static string InLines(string path) => Regex.Replace(path, @"\G(?=.{41})(.{1,39}[/\\]|.{40})", "$1\n");
}
