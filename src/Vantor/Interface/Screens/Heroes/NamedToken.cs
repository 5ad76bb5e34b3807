using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The count of one kind of token, with its name below.</summary>
public sealed class NamedToken : Column
{
    public NamedToken(TokenKind kind)
    {
        (Anchor, Spacing) = (Anchor.Centre, 0);
        Pill = this.Put(new TokenPill(kind, width: 130));
        Children.Add(new Label(NameOf(kind), Style.Body.In(Theme.Muted)) { TextAlign = Align.Centre });
    }

    public TokenPill Pill { get; }

    static string NameOf(TokenKind kind) => kind switch
    {
        TokenKind.Revive => "Revive",
        TokenKind.QuestSpeedup => "Quest speed-up",
        TokenKind.ShopRefresh => "Shop refresh",
        TokenKind.DungeonEscape => "Escape",
        TokenKind.SkillReroll => "Reroll",
    };
}
