using Vantor.Audio;
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Dungeon.Fishing;

/// <summary>The baits that the hero has, one of them on the hook.</summary>
public sealed class BaitTray : Board
{
    const float ChosenSize = 1.16f;

    readonly Row _row = new() { Spacing = 28 };
    readonly Dictionary<BaitRecord, BaitItem> _cells = [];

    public BaitTray() : base("hud")
    {
        Padding = new(Theme.Far, 24, Theme.Far, 44);
        Children.Add(_row);
    }

    /// <summary>Null when none is left.</summary>
    public BaitRecord? Selected { get; private set; }

    /// <summary>What is in stock, the commonest first. Baits with the same bonus count as one.</summary>
    public static List<(BaitRecord Bait, int Count)> GetAvailableBaits(IReadOnlyDictionary<BaitRecord, int> stock) =>
    [
        .. stock.Where(entry => entry.Value > 0)
            .GroupBy(entry => entry.Key.SkillBonus)
            .Select(alike => (Bait: alike.First().Key, Count: alike.Sum(entry => entry.Value)))
            .OrderBy(entry => entry.Bait.Rarity),
    ];

    /// <summary>When the chosen bait has run out, the commonest takes its place.</summary>
    public void Show(IReadOnlyDictionary<BaitRecord, int> stock)
    {
        List<(BaitRecord Bait, int Count)> available = GetAvailableBaits(stock);
        foreach (BaitRecord gone in _cells.Keys.Except(available.Select(entry => entry.Bait)).ToArray())
        {
            _cells[gone].DestroyNow();
            _cells.Remove(gone);
        }
        foreach ((BaitRecord bait, int count) in available)
            (_cells.GetValueOrDefault(bait) ?? AddCell(bait)).ConfigureForFishing(bait, count);
        IsActive = available.Count > 0;
        Select(Selected is { } chosen && _cells.ContainsKey(chosen) ? chosen : available.FirstOrDefault().Bait);
    }

    BaitItem AddCell(BaitRecord bait)
    {
        BaitItem cell = _cells[bait] = _row.Put(new BaitItem(104) { Sound = null });
        (cell.Level.Anchor, cell.Level.Margin) = (Anchor.Bottom, new(0, 0, 0, -31));   // on so small a cell the bonus would hide the bait
        ListenAsync(cell).Drop(cell);
        return cell;
    }

    async Task ListenAsync(BaitItem cell)
    {
        while (true)
        {
            Select(await cell.OnTapInFishingAsync(cell.Token));
            VantorAudio.HandleAudioEvent("bait_chosen");
        }
    }

    void Select(BaitRecord? chosen)
    {
        Selected = chosen;
        foreach ((BaitRecord bait, BaitItem cell) in _cells)
        {
            bool isChosen = bait == chosen;
            cell.SetSelected(isChosen);
            cell.Glow = isChosen ? 0.25f : 0;
            cell.ScaleTo(isChosen ? ChosenSize : 1, Theme.Pop).Drop();
        }
    }
}
