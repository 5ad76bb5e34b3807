namespace Vantor.GameData;

/// <summary>A text of the tutorial, of a tooltip, or a piece of <see cref="Prose"/>. It may hold numbered placeholders.</summary>
public sealed record TextEntryRecord(string ID, string Text)
{
    static readonly Cached<TextEntryRecord[]> Rows = new(() =>
    [
        .. VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - tutorial"),
        .. VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - tooltips"),
        .. VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - prose"),
    ]);

    public static TextEntryRecord[] FromCSV() => Rows.Value;

    public static string GetTextForId(string id) => FromCSV().Single(entry => entry.ID == id).Text;
}
