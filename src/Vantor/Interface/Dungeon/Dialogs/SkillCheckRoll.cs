using CorvaneCore.Random;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>Decides and shows a skill check: a roll from 0 to 99 and a bonus against a difficulty. A token buys another try.</summary>
public sealed partial class SkillCheckRoll : Element
{
    const int Sides = 100, BonusPerReroll = 10;

    /// <summary>Shows itself and runs a check with all its rerolls. A forced result is final.</summary>
    public async Task<(bool Success, int RerollTokensUsed)> OnResultAsync(
        int difficulty, int bonus, CharacterData characterData, bool? forcedResult, string sourceForAnalytics, CancellationToken ct)
    {
        Stance.Rest.ApplyTo(this);
        IsActive = true;
        _tens.TurnAnywhere();
        _units.TurnAnywhere();
        for (int rerolls = 0; ; rerolls++)
        {
            bool success = await RollAsync(difficulty, bonus + (rerolls * BonusPerReroll), forcedResult, ct);
            bool canReroll = forcedResult is null && characterData.SkillRerollTokens >= 1;
            if (success || !canReroll || !await OfferRerollAsync(characterData, rerolls, ct))
                return (success, rerolls);
            characterData.PayForReroll(sourceForAnalytics);
        }
    }

    /// <summary>A forced outcome draws among the rolls that give it. Where there are none, it takes the one that comes closest.</summary>
    static int Draw(int needed, bool? forcedResult) => forcedResult switch
    {
        true => StaticRandom.Instance.Next(Math.Clamp(needed, 0, Sides - 1), Sides),
        false => StaticRandom.Instance.Next(0, Math.Clamp(needed, 1, Sides)),
        null => StaticRandom.Instance.Next(0, Sides),
    };

    /// <summary>Returns whether the player pays for another roll.</summary>
    async Task<bool> OfferRerollAsync(CharacterData hero, int rerolls, CancellationToken token)
    {
        hero.IsSkillRerollUnlocked = true;
        _reroll.Price = $"(+{(rerolls + 1) * BonusPerReroll} bonus)";
        _tokens.Text = $"{hero.SkillRerollTokens}";
        (_hint.Text, _offer.IsActive) = ("", true);
        _offer.PopIn().Drop();
        return await Frame.WhenAny(token, _reroll.NextClick, _skip.NextClick) == 0;
    }
}
