namespace Vantor.GameData;

/// <summary>All quests: first those of the town's people, then those of the quest slots.</summary>
public static class QuestCollection
{
    static readonly Cached<QuestRecord[]> Rows = new(() =>
    [
        .. VantorGameData.GetRecordsAsArray<SpecialQuestRecord>("quest_texts - special"),
        .. VantorGameData.GetRecordsAsArray<DynamicQuestRecord>("quest_texts - dynamic_test"),
    ]);

    public static QuestRecord[] FromCSV() => Rows.Value;

    public static T GetQuest<T>(string name) where T : QuestRecord => FromCSV().OfType<T>().Single(quest => quest.Name == name);
}
