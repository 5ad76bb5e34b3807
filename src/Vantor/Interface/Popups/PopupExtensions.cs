namespace Vantor.Interface.Popups;

/// <summary>
/// A popup lives for one use: it is made, awaited and destroyed, also when the wait is cancelled.
/// <code>bool leaves = await Prefabs.Instance.DungeonExitPopup.ShowAsync(popup => popup.OpenAsync(stats, quest, token));</code>
/// </summary>
public static class PopupExtensions
{
    extension<T>(Template<T> template) where T : Component, new()
    {
        public async Task<TResult> ShowAsync<TResult>(Func<T, Task<TResult>> open)
        {
            T popup = Game.Current.Scenes.Current.Create(template);
            try
            {
                return await open(popup);
            }
            finally
            {
                popup.Object.DestroyNow();
            }
        }

        public Task ShowAsync(Func<T, Task> open) => template.ShowAsync(async popup =>
        {
            await open(popup);
            return true;
        });
    }
}
