namespace Vantor.Interface.Kit;

/// <summary>Shorthands for templates.</summary>
public static class ElementExtensions
{
    /// <summary>Adds a child and returns it.</summary>
    public static T Put<T>(this SceneObject holder, T child) where T : Element
    {
        holder.Children.Add(child);
        return child;
    }

    /// <summary>Makes an element the root of a canvas at one of the orders of <see cref="CanvasOrder"/>.</summary>
    public static T OnCanvas<T>(this T root, int order) where T : Element
    {
        root.Add<Canvas>(canvas => canvas.Order = order);
        return root;
    }

    /// <summary>Sets a label's text, and hides the label while there is none.</summary>
    public static void ShowText(this Label label, string? text) => (label.Text, label.IsActive) = (text ?? "", !string.IsNullOrEmpty(text));
}
