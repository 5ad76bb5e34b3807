/*
 * Looks up the icon, the tooltip text and the count reader of a token kind once, in the
 * constructor, and shows the hero's count in a pill. The pill doesn't watch the hero, so Show must
 * be called again after the tokens change.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Cells;

/// <summary>How many tokens of one kind the hero has. Its tooltip says what they are good for.</summary>
public sealed class TokenPill : Row
{
    readonly Pill _pill;
    /// <summary>
    /// Takes the hero as an argument, so the pill keeps no reference to one between calls.
    /// </summary>
    readonly Func<CharacterData, int> _count;

    public TokenPill(TokenKind kind, float width = 120)
    {
        (string icon, Prose use, _count) = Describe(kind);
        Name = $"{kind} tokens";
        _pill = this.Put(new Pill(icon, width));
        _pill.Add<TextTooltip>(tooltip => (tooltip.Words, tooltip.Direction) = (() => use.Text, InstructionTooltip.TooltipDirection.Down));
    }

    public int? Amount => _pill.Amount;

    /// <summary>The first count is shown at once; to later ones it runs.</summary>
    public void Show(CharacterData hero)
    {
        _pill.Amount = _count(hero);
        // Reads back the amount set just above, so the order matters; a count of 0 gets the colour
        // of things the hero can't afford.
        _pill.Label.Colour = Amount == 0 ? UITweakable.Instance.PlayerCannotAffordColor : Theme.Parchment;
    }

    /// <summary>
    /// A new token kind needs its own arm here: there is no default, so an unlisted value throws
    /// when the pill is constructed.
    /// </summary>
    static (string Icon, Prose Use, Func<CharacterData, int> Count) Describe(TokenKind kind) => kind switch
    {
        TokenKind.Revive => ("token_revive", Prose.ReviveTokenUse, hero => hero.ReviveTokens),
        TokenKind.QuestSpeedup => ("token_speed_up", Prose.SpeedupTokenUse, hero => hero.QuestSpeedupTokens),
        TokenKind.ShopRefresh => ("token_reset_shop", Prose.RefreshTokenUse, hero => hero.ShopRefreshTokens),
        TokenKind.DungeonEscape => ("token_escape", Prose.EscapeTokenUse, hero => hero.DungeonEscapeTokens),
        TokenKind.SkillReroll => ("token_reroll", Prose.RerollTokenUse, hero => hero.SkillRerollTokens),
    };
}
