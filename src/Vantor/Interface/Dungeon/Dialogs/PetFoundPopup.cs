using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Dialogs;

// PENDING(dialogs)
public sealed class PetFoundPopup : Component
{
    public static readonly Template<PetFoundPopup> Template = new("PetFoundPopup", _ => { });

    public Task OpenAsync(QuestRecord? quest, StoryRecord story, PetController petController, CancellationToken ct) => StandIn.Close(this, ct);
}
