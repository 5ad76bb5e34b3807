using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Dialogs;

// PENDING(dialogs)
public sealed class StoryPopup : Component
{
    public static readonly Template<StoryPopup> Template = new("StoryPopup", _ => { });

    public async Task<StoryEncounter.Result> OnResultAsync(StoryRecord story, CancellationToken ct) =>
        await StandIn.Ask(this, ct) ? StoryEncounter.Result.Positive : StoryEncounter.Result.Negative;
}
