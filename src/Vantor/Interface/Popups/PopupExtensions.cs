using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>
/// A popup lives for one use: it is made, awaited and destroyed, also when the wait is cancelled.
/// <code>bool leaves = await DungeonExitPortalPopup.Template.ShowAsync(popup => popup.OpenAsync(stats, quest, token));</code>
/// </summary>
public static class PopupExtensions
{
    extension<T>(Template<T> template) where T : Component, new()
    {
        public Task<TResult> ShowAsync<TResult>(Func<T, Task<TResult>> open) => Use(template, open, popup => popup.Object.DestroyNow());

        public Task ShowAsync(Func<T, Task> open) => template.ShowAsync(WithResult(open));
    }

    extension<T>(Template<T> template) where T : Popup, new()
    {
        /// <summary>For a tab of the town, which is closed by cancelling it. It fades away while the next one already opens.</summary>
        public Task<TResult> ShowTabAsync<TResult>(Func<T, Task<TResult>> open) => Use(template, open, tab => tab.Dismiss());

        public Task ShowTabAsync(Func<T, Task> open) => template.ShowTabAsync(WithResult(open));
    }

    static async Task<TResult> Use<T, TResult>(Template<T> template, Func<T, Task<TResult>> open, Action<T> end) where T : Component, new()
    {
        T popup = Game.Current.Scenes.Current.Create(template);
        try
        {
            return await open(popup);
        }
        finally
        {
            end(popup);
        }
    }

    static Func<T, Task<bool>> WithResult<T>(Func<T, Task> open) => async popup =>
    {
        await open(popup);
        return true;
    };
}
