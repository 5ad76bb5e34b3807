using Vantor.GameData;

namespace Vantor.Hero.Saving;

/// <summary>The troubles of a save in words for the player.</summary>
public static class SaveTroubleExtensions
{
    /// <summary>None when there is nothing to tell.</summary>
    public static string? GetText(this SaveTrouble trouble) => trouble == SaveTrouble.None ? null : TextEntryRecord.GetTextForId($"Save{trouble}");
}
