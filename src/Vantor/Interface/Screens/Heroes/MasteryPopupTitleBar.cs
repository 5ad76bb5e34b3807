using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>One mastery: a bar with a dot for each level, and below it a drawer with the levels themselves.</summary>
public sealed class MasteryPopupTitleBar : Column
{
    static readonly Motion Slide = new(0.4f, Ease.InOut, Unscaled: true);

    readonly Icon _arrow = new("arrow_right", 36) { Margin = new(Theme.Gap, 0, 0, 0) };
    readonly Panel _drawer = new() { Clips = true, IsActive = false, Margin = new(-Theme.Near, 0), Padding = new(Theme.Near, 0) };
    readonly MasteryLevelIcon[] _levelIcons;
    readonly NotificationDot _notification;
    readonly int _barsInCategory;

    float _openness;

    public MasteryPopupTitleBar(MasteryType mastery)
    {
        (Mastery, Name, Grow, Header.Name) = (mastery, $"{mastery} mastery", 1, $"{mastery} bar");
        Levels = [.. BookRecord.FromCSV().Where(book => book.MasteryType == mastery).Select(book => new MasteryLevelItem(book))];
        _levelIcons = [.. Levels.Select(_ => new MasteryLevelIcon())];
        _barsInCategory = Enum.GetValues<MasteryType>().Count(other => BookRecord.GetCategoryForMasteryType(other) == Category);

        var icon = new Picture { Image = MasteryTweakable.Instance.GetMasteryIcon(mastery), Fit = Fit.Contain, Width = 110, Anchor = Anchor.Fill };
        var title = new Label($"{mastery}", Style.Heading.At(32)) { Grow = 1 };
        Row line = Header.Put(new Row { Anchor = Anchor.Fill, Spacing = Theme.Near, Children = { icon, title } });
        Array.ForEach<Element>([.. _levelIcons, _arrow], line.Children.Add);
        _notification = Header.Put(new Panel { Anchor = Anchor.Fill, Margin = new(-Theme.Inner, -10) }).Create(NotificationDot.Template);

        Array.ForEach(Levels, _drawer.Put(new Row { Anchor = Anchor.AlongTop, Height = 324, Margin = new(0, 10, 0, 0), Spacing = 10 }).Children.Add);
        Children.Add(Header);
        Children.Add(_drawer);
        Mark(Header, InstructionTargetId.MasteryLearn, TooltipDirection.Down, applies: () => mastery is MasteryType.Heal && !Expanded);
    }

    public MasteryType Mastery { get; }
    public MasteryCategory Category => BookRecord.GetCategoryForMasteryType(Mastery);
    public Card Header { get; } = new() { Grow = 1, Padding = new(Theme.Inner, 10), Sound = null, Repeats = Repeats.Ignored };
    public MasteryLevelItem[] Levels { get; }
    public bool Expanded { get; private set; }

    public void Refresh(CharacterData hero, bool hasNews)
    {
        UpdateLevelIcons(hero.GetMasteryLevel(Mastery), hero.GetMasteryDiscovered(Mastery));
        _notification.SetExclamationNotification(hasNews);
        Array.ForEach(Levels, level => level.Setup(hero));
    }

    /// <summary>Null when all levels are learned.</summary>
    public int? CostOfNextLevel(CharacterData hero) =>
        Array.Find(Levels, level => level.Book.Level == hero.GetMasteryLevel(Mastery) + 1)?.Book.SkillPointCost;

    public void SetExpanded(bool isExpanded)
    {
        if (isExpanded == Expanded)
            return;
        (Expanded, _drawer.IgnoresPointer) = (isExpanded, !isExpanded);
        Count(_openness, isExpanded ? 1 : 0, Slide, openness => Open((float)openness)).Drop();
    }

    void UpdateLevelIcons(int mastered, int discovered)
    {
        foreach ((int index, MasteryLevelIcon icon) in _levelIcons.Index())
            icon.Show(isUnlocked: index < mastered, isDiscovered: index < discovered);
    }

    /// <summary>The bars of a category share its page, and an open drawer takes as much of it as all of them together.</summary>
    void Open(float openness)
    {
        _openness = openness;
        (_drawer.IsActive, _drawer.Grow, _arrow.Turn) = (openness > 0, openness * _barsInCategory, 90 * openness);
        Grow = 1 + _drawer.Grow;
    }
}
