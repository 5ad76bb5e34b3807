using Vantor.Hero;

namespace Vantor.Interface.Popups;

// PENDING(popups)
public sealed class QuestEndLosePopup : Component
{
    public static readonly Template<QuestEndLosePopup> Template = new("QuestEndLosePopup", _ => { });

    public enum Result { Giveup, Revive }

    public async Task<Result> OpenAsync(CharacterData character, CancellationToken ct) =>
        await StandIn.Ask(this, ct) && character.ReviveTokens > 0 ? Result.Revive : Result.Giveup;
}
