using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Dialogs;

// PENDING(dialogs)
public sealed class AltarPopup : Component
{
    public static readonly Template<AltarPopup> Template = new("AltarPopup", _ => { });

    public enum Result { LeftBlessing, RightBlessing, Close }

    public async Task<Result> OpenAsync(string leftName, string rightName, int leftValue, int rightValue, CancellationToken ct) =>
        (Result)await StandIn.Choose(this, ct, (leftName, Key.Digit1), (rightName, Key.Digit2), ("Close", Key.Escape));
}
