using Vantor.Gameplay.Avatars;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Hud;

// PENDING(hud)
public sealed class BottomBar : Component
{
    readonly Button[] _tabs = [StandIn.Button("Hero", Key.H), StandIn.Button("Masteries", Key.K), StandIn.Button("Quests", Key.J), StandIn.Button("Town", Key.T)];

    public static readonly Template<BottomBar, Row> Template = new("Town bar", (bar, row) =>
    {
        row.Anchor = Anchor.Bottom;
        Array.ForEach(bar._tabs, row.Children.Add);
    });

    public enum Selection { Hero, Mastery, Quests, Town }

    public Selection CurrentSelection { get; private set; } = Selection.Town;

    public async Task<Selection> PollButtonsAsync(CancellationToken ct) =>
        (Selection)await Frame.WhenAny(ct, [.. _tabs.Select(tab => (Func<CancellationToken, Task>)tab.NextClick)]);

    public Task AnimateChangeHighlightedButtonAsync(Selection selection, CancellationToken ct)
    {
        CurrentSelection = selection;
        return Task.CompletedTask;
    }

    public void SetHighlightedButtonInstant(Selection selection) => CurrentSelection = selection;

    public Task AnimateBarAsync(DungeonUI ui, PlayerController player, CancellationToken ct) => Frame.Until(() => false, ct);
}
