using Vantor.Gameplay.Avatars;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The four tabs of the town. A lit card slides under the chosen one, and the bar ducks out of sight while the hero is steered.</summary>
public sealed partial class BottomBar : Component
{
    const float SelectedScale = 1.2f;
    const float HideDelaySeconds = 1, HideSpeed = 10, SnapDistance = 0.1f;

    /// <summary>In buttons. Less than 1, so that a button is at rest a little before the highlight reaches its neighbour.</summary>
    const float HighlightReach = 0.9f;

    float _highlightPlace;

    public enum Selection { Hero, Mastery, Quests, Town }

    public enum HideNavBar { Never, DuringAnyMovement, DuringDragMoving }

    public HideNavBar HideBarRule { get; set; } = HideNavBar.DuringDragMoving;

    /// <summary>How far the button under the highlight rises.</summary>
    public float Lift { get; set; } = 75;

    /// <summary>How long the highlight slides to another button.</summary>
    public float SelectionDurationSeconds { get; set; } = 0.4f;

    public Selection CurrentSelection { get; private set; }

    public BottomBarButton HeroButton => _buttons[(int)Selection.Hero];
    public BottomBarButton MasteryButton => _buttons[(int)Selection.Mastery];
    public BottomBarButton QuestLogButton => _buttons[(int)Selection.Quests];
    public BottomBarButton TownButton => _buttons[(int)Selection.Town];

    Element Root => (Element)Object;

    /// <summary>Waits until the player wants another tab. A click on the open one asks for the town.</summary>
    public async Task<Selection> PollButtonsAsync(CancellationToken token)
    {
        using var poll = CancellationTokenSource.CreateLinkedTokenSource(token, Token);
        while (true)
        {
            var clicked = (Selection)await Frame.WhenAny(poll.Token, [.. _buttons.Select(ClickOn)]);
            if (clicked != CurrentSelection)
                return clicked;
            if (clicked != Selection.Town)
                return Selection.Town;
        }

        static Func<CancellationToken, Task> ClickOn(Button button) => button.NextClick;
    }

    public Task AnimateChangeHighlightedButtonAsync(Selection selection, CancellationToken token) =>
        selection == CurrentSelection ? Task.CompletedTask : SelectAsync(selection, SelectionDurationSeconds, token);

    public void SetHighlightedButtonInstant(Selection selection) => SelectAsync(selection, seconds: 0, Token).Drop(this);

    /// <param name="index">0 is the middle of the first button, 0.5 the gap before the second.</param>
    public void SetHighlightPositionByIndex(float index)
    {
        _highlightPlace = index;
        _highlight.Shift = new(index * ButtonWidth, 0);
        for (int i = 0; i < _buttons.Length; i++)
            _buttons[i].Raise(Math.Clamp(1 - (MathF.Abs(index - i) / HighlightReach), 0, 1), SelectedScale, Lift);
    }

    public void ForceBarUp() => Root.Shift = Vector2.Zero;

    /// <summary>Runs until it is cancelled. The bar waits a moment before it sinks, and rises at once.</summary>
    public async Task AnimateBarAsync(DungeonUI ui, PlayerController player, CancellationToken token)
    {
        float secondsInTheWay = 0;
        while (true)
        {
            bool isInTown = CurrentSelection == Selection.Town;
            secondsInTheWay = isInTown && IsInTheWay(ui, player) ? secondsInTheWay + Time.Delta : 0;
            if (!isInTown)
                ForceBarUp();
            else if (secondsInTheWay is 0 or > HideDelaySeconds)
                SlideTowards(secondsInTheWay > 0 ? HiddenDepth : 0);
            await Frame.Next(token);
        }
    }

    protected override void OnCreate() => SetHighlightedButtonInstant(Selection.Town);

    bool IsInTheWay(DungeonUI ui, PlayerController player) => HideBarRule switch
    {
        HideNavBar.DuringAnyMovement => player.IsMoving,
        HideNavBar.DuringDragMoving => Game.Pointer.Held == ui.Background,
        HideNavBar.Never => false,
    };

    void SlideTowards(float goal)
    {
        if (Root.Shift.Y == goal)
            return;
        float depth = float.Lerp(Root.Shift.Y, goal, MathF.Min(1, Time.Delta * HideSpeed));
        Root.Shift = new(0, MathF.Abs(goal - depth) < SnapDistance ? goal : depth);
    }

    async Task SelectAsync(Selection selection, float seconds, CancellationToken token)
    {
        CurrentSelection = selection;
        _highlightText.Text = _buttons[(int)selection].Name;
        TownButton.Keys = selection == Selection.Town ? [Key.T] : [Key.T, .. Shortcuts.Cancel];
        float start = _highlightPlace;
        try
        {
            await Object.Animate(new(seconds, Ease.Linear), t => SetHighlightPositionByIndex(float.Lerp(start, (int)selection, t)), token);
        }
        catch (OperationCanceledException)
        {
            SetHighlightPositionByIndex((int)CurrentSelection);
            throw;
        }
    }
}
