namespace Vantor.Bot;

/// <summary>The story of a hero, one sentence for each thing that happened, with the time and the coins that he has spent.</summary>
public sealed class Diary
{
    readonly List<string> _lines = [];

    public TimeSpan Played { get; internal set; }
    public int CoinsSpent { get; internal set; }
    public IReadOnlyList<string> Lines => _lines;

    public void Write(string sentence) => _lines.Add($"{(int)Played.TotalHours,2}:{Played:mm\\:ss}  {sentence}");

    public string LastPage() => string.Join('\n', _lines.TakeLast(12));
}
