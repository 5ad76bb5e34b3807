namespace Vantor.Interface.Widgets;

/// <summary>Shows one of several elements; a press on it brings the next.</summary>
public sealed class ObjectToggle : Component
{
    public IReadOnlyList<Element> Variants { get; set; } = [];

    /// <summary>An index that no variant has hides them all.</summary>
    public void SetActveVariant(int index)
    {
        for (int i = 0; i < Variants.Count; i++)
            Variants[i].IsActive = i == index;
    }

    /// <summary>Returns the index of the variant that the press has brought.</summary>
    public async Task<int> WhenToggledAsync(CancellationToken token)
    {
        int shown = Variants.ToList().FindIndex(variant => variant.IsActive);
        if (shown < 0)
            throw new ArgumentException($"{this} shows no variant that could be pressed.");
        await Variants[shown].NextPress(token);
        int next = (shown + 1) % Variants.Count;
        SetActveVariant(next);
        return next;
    }
}
