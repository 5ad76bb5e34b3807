namespace Vantor.Bot;

/// <summary>The story of a hero, one sentence for each thing that happened, with what he has spent of time, coins and points.</summary>
public sealed class Diary
{
    const int LinesOnAPage = 12;

    readonly List<string> _lines = [];

    public TimeSpan Played { get; internal set; }

    /// <summary>The part of it in which he had no quest and waited for one.</summary>
    public TimeSpan Waited { get; internal set; }

    public int CoinsSpent { get; internal set; }
    public int MasteryPointsSpent { get; internal set; }
    public IReadOnlyList<string> Lines => _lines;

    public void Write(string sentence) => _lines.Add($"{(int)Played.TotalHours,2}:{Played:mm\\:ss}  {sentence}");

    public string LastPage() => string.Join('\n', _lines.TakeLast(LinesOnAPage));

    public void KeepOnlyLastPage()
    {
        _lines.RemoveRange(0, Math.Max(0, _lines.Count - LinesOnAPage));
        _lines.TrimExcess();
    }
}
