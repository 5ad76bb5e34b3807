namespace Vantor.Interface.Kit;

/// <summary>What a quest asks for, how far the hero has come, and a check mark once it is done.</summary>
public sealed class TaskRow : ListRow
{
    public TaskRow(string? icon = null, string text = "") : base(icon, text)
    {
        Progress = End.Put(new Label { Style = Style.Strong.At(24), Margin = new(0, 0, Theme.Near, 0) });
        Check = End.Put(new Icon("check", 42) { IsActive = false });
    }

    /// <summary>Such as "2 / 5".</summary>
    public Label Progress { get; }

    public Icon Check { get; }

    public bool IsDone
    {
        get => Check.IsActive;
        set => (Check.IsActive, Progress.Colour) = (value, value ? Theme.Good : Theme.Parchment);
    }
}
