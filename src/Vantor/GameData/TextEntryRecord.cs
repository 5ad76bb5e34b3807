namespace Vantor.GameData;

/// <summary>A text of the tutorial or of a tooltip. It may hold numbered placeholders.</summary>
public sealed record TextEntryRecord(string ID, string Text)
{
    static readonly Cached<TextEntryRecord[]> Rows = new(() =>
    [
        .. VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - tutorial"),
        .. VantorGameData.GetRecordsAsArray<TextEntryRecord>("texts - tooltips"),
    ]);

    public static TextEntryRecord[] FromCSV() => Rows.Value;

    public static string GetTextForId(string id) => FromCSV().Single(entry => entry.ID == id).Text;
}
