using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>A low row of the quest log that stands for no quest: an icon, a sentence, and perhaps a button.</summary>
public class NoticeRow : ListRow
{
    protected const float UsualHeight = 84;

    public NoticeRow(string icon, string text = "") : base(icon, text) =>
        (Image, Height, Padding, Label.Style) = ("panels/card_disabled", UsualHeight, new(26, 4, 22, 4), Style.Body.At(24));
}
