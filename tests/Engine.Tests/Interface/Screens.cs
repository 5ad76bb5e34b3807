namespace Engine.Tests;

/// <summary>Puts elements before the eyes of a test.</summary>
static class Screens
{
    /// <summary>On a canvas of its own, laid out.</summary>
    public static T Show<T>(this HeadlessGame game, T element, int order = 0, bool isModal = false) where T : Element
    {
        var root = new Panel { Children = { element } };
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsModal) = (order, isModal));
        game.Scenes.Current.Children.Add(root);
        game.RunFrame();
        return element;
    }
}
