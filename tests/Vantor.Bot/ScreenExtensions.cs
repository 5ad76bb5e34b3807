/*
 * Searches a screen's object for parts by type or name, and finds nothing once the screen is
 * destroyed.
 */
namespace Vantor.Bot;

/// <summary>Finds what a screen shows.</summary>
static class ScreenExtensions
{
    public static Element? Control(this Component screen, string name) => screen.Parts<Element>().FirstOrDefault(element => element.Name == name);

    public static IReadOnlyList<T> Parts<T>(this Component screen) where T : class => screen.IsDestroyed ? [] : screen.Object.FindAll<T>();
}
