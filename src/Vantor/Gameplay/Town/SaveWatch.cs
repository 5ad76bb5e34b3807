using Vantor.Hero;
using Vantor.Hero.Saving;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Town;

/// <summary>Tells the player of trouble with his save. It lives in the town, where no fight goes on behind it.</summary>
public sealed class SaveWatch : Component
{
    protected override void OnStart() => Run(WatchAsync);

    static async Task WatchAsync(CancellationToken token)
    {
        while (true)
        {
            string? trouble = null;
            await Frame.Until(() => (trouble ??= PlayerState.TakeTrouble().GetText()) != null, token);
            await NoticePopup.Template.ShowAsync(notice => notice.OpenAsync("Your Save", trouble!, token));
        }
    }
}
