/*
 * Puts a token count and a button at the end of a notice row, priced at one quest token. Nothing
 * here watches the tokens, so call Show again when they change; what a press does is left to
 * whoever holds Button.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Quests;

/// <summary>Offers the next quest at once, for a token.</summary>
public sealed class QuestSpeedupItem : NoticeRow
{
    readonly TokenPill _tokens = new(TokenKind.QuestSpeedup, 104);

    public QuestSpeedupItem() : base("quest", Prose.QuestSpeedup.Text)
    {
        End.Children.Add(_tokens);
        End.Children.Add(Button);
    }

    public PushButton Button { get; } = new("Now") { Width = 210, Height = 62, Repeats = Repeats.Barred };

    public void Show(CharacterData hero)
    {
        Button.IsInteractable = hero.QuestSpeedupTokens >= 1;
        // Reads back the state set just above, so price and button agree on whether one token is
        // there.
        Button.Price = $"{RichText.Sprite("TokenSpeedUp")} {Numbers.Demand("1", isMet: Button.IsInteractable)}";
        _tokens.Show(hero);
    }
}
