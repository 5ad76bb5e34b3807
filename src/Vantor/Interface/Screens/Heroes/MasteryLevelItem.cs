/*
 * Shows one book of a mastery as a card whose look depends on the hero's level, the books he has
 * found and his points. Setup works out these conditions and has to be called again after each
 * change, since nothing here listens to the hero. The foot of the card shows either the unlock
 * button or a line saying why there is none; what a click on the button does is set from outside.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>One level of a mastery: its book, what it teaches, and the button that unlocks it or the reason why there is none.</summary>
public sealed class MasteryLevelItem : Card
{
    readonly MasteryBookVisual _cover = new(72) { IsPassive = true };
    readonly Label _title, _description;
    readonly IconLabel _state = new(null, "", 34, Style.Body.In(Theme.Muted)) { Anchor = Anchor.Centre, Label = { Wraps = false, Shrinks = true } };

    /// <summary>
    /// The id of the text for the tooltip, or null for no tooltip. It is read when the tooltip
    /// asks, so Setup can change it at any time.
    /// </summary>
    string? _obstacle;

    public MasteryLevelItem(BookRecord book)
    {
        (Book, Name, Grow, Anchor, Padding, Sound) = (book, $"{book.MasteryType} {book.Level}", 1, Anchor.Fill, Theme.Gap, null);
        _title = new($"Level {book.Level}", Style.Strong.At(26)) { Wraps = false };
        _description = new(book.ShopDescription, Style.Body.At(23)) { Grow = 1, Shrinks = true };
        UnlockButton.Name = $"Unlock {Name}";
        var head = new Row { Spacing = 12, Children = { _cover, _title } };
        var foot = new Panel { Height = 56, Children = { _state, UnlockButton } };
        Children.Add(new Column { Anchor = Anchor.Fill, Spacing = 6, Children = { head, _description, foot } });

        Add<TextTooltip>(tooltip => tooltip.Words = () => _obstacle is null ? null : TextEntryRecord.GetTextForId(_obstacle));
        // The tutorial points only at the Heal books, the same mastery that MasteryPopup opens for
        // it.
        Mark(UnlockButton, InstructionTargetId.MasteryLearn, TooltipDirection.Up, applies: () => book.MasteryType is MasteryType.Heal);
    }

    public BookRecord Book { get; }

    public PushButton UnlockButton { get; } = new("Unlock", Tone.Gold)
    {
        Anchor = Anchor.Fill,
        Height = 56,
        Padding = Theme.Near,
        Label = { Style = Style.Button.At(20) },   // beside its price, on one of six cards
        Key = Engine.Key.Enter,
        Repeats = Repeats.Barred,
        Sound = null,
        IsActive = false,
    };

    public void Setup(CharacterData hero)
    {
        // With level 2 learned and books found up to 4, book 2 is mastered, 3 is next and gets the
        // button, 4 says "Unlock Level 3 first" and 5 says "Book not found".
        int level = hero.GetMasteryLevel(Book.MasteryType);
        // A mastered level counts as discovered even if the hero's record of found books is lower.
        bool isMastered = level >= Book.Level, isDiscovered = isMastered || hero.GetMasteryDiscovered(Book.MasteryType) >= Book.Level;
        bool isNext = isDiscovered && Book.Level == level + 1, canPay = hero.GetMasteryPoints(Book.Category) >= Book.SkillPointCost;

        FixedLook = isNext ? Look.Selected : isDiscovered ? Look.Normal : Look.Disabled;
        _title.Colour = _description.Colour = isNext || isMastered ? Theme.Parchment : Theme.Muted;
        _cover.Setup(Book, isDiscovered);

        // Must precede ShowState, which shows its line only while the button is inactive. For the
        // next level a text is chosen as well, but it stays hidden.
        ShowButton(isNext, canPay);
        ShowState(isMastered ? ("check", "Mastered") : isDiscovered ? (null, $"Unlock Level {Book.Level - 1} first") : ("lock", "Book not found"));
        // Explains a missing book or missing points. A found book that waits for an earlier level
        // gets no tooltip, as its line already says so.
        _obstacle = !isDiscovered ? "TooltipMasteryLocked" : isNext && !canPay ? $"TooltipNotEnough{Book.Category.Title}Mastery" : null;
        Sound = isNext && !canPay ? "denied" : null;
    }

    /// <summary>
    /// To be called after Setup has shown the level as mastered, as it pops in the state line that
    /// has then replaced the button.
    /// </summary>
    public void ShowUnlockEffect()
    {
        _cover.Flash();
        this.Put(new SparkBurst(Theme.Good, reach: 180)).Play();
        _state.PopIn().Drop();
    }

    void ShowButton(bool isShown, bool canPay)
    {
        // A click on the button that can't be paid goes through to the card, which says why.
        (UnlockButton.IsActive, UnlockButton.IsInteractable, UnlockButton.IgnoresPointer) = (isShown, canPay, !canPay);
        // The price is shown even if it can't be paid; canPay is passed on to its formatting.
        UnlockButton.Price = Book.Category.PointSprite + Numbers.Demand($"{Book.SkillPointCost}", canPay);
    }

    void ShowState((string? Icon, string Text) state)
    {
        _state.Icon.Show(state.Icon);
        (_state.Text, _state.IsActive) = (state.Text, !UnlockButton.IsActive);
    }
}
