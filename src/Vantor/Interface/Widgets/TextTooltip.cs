namespace Vantor.Interface.Widgets;

/// <summary>Gives its element a tooltip whose words are asked for whenever it is shown, since the element may show something else by then.</summary>
public class TextTooltip : Component
{
    InstructionTooltip? _tooltip;

    /// <summary>While they are null, nothing is shown.</summary>
    public Func<string?> Words { get; set; } = () => null;

    public InstructionTooltip.TooltipDirection Direction { get; set; }

    public bool WrapText { get; set; } = true;

    public void Show()
    {
        if (Words() is not { } words)
            return;

        _tooltip ??= InstructionTooltip.CreateBasicTooltip((Element)Object, words, Direction, enableTextWrapping: WrapText);
        _tooltip.Label.Text = words;
        _tooltip.SetVisible(true);
    }

    public void Hide() => _tooltip?.SetVisible(false);

    protected override void OnCreate() => ((Element)Object).RegisterTooltip(Show, Hide);
}
