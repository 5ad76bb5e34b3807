using Vantor.Hero;

namespace Vantor.Interface.Screens.Heroes;

// PENDING(heroes)
public sealed class MasteryPopup : Component
{
    public static readonly Template<MasteryPopup> Template = new("MasteryPopup", _ => { });

    public Task OpenAsync(CharacterData character, Action updateNotificationAction, CancellationToken ct) => Frame.Until(() => false, ct);
}
