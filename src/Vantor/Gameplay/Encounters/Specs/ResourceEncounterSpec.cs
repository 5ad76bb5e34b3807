/*
 * Holds the amounts and overrides of one resource encounter, with each parameter optional, and can
 * describe itself in a line of text that leaves out the amounts and flags that aren't set.
 */
using Vantor.GameData;

namespace Vantor.Gameplay.Encounters.Specs;

/// <summary>What a chest, bottle, fountain, pile of coins or buff gives. Negative health or mana makes it a trap.</summary>
public readonly record struct ResourceEncounterSpec(
    string? Story = null,
    int Health = 0,
    int Mana = 0,
    int MinCoin = 0,
    int MaxCoin = 0,
    bool ContainsLootItem = false,
    RarityOdds[]? OverrideRarityOdds = null,
    int SkillCheckDifficultyOverride = 0,
    string? TemplateName = null,
    int DamageBuff = 0,
    int AttackSpeedBuff = 0) : IEncounterSpec
{
    public override string ToString()
    {
        (bool Applies, string Text)[] parts =
        [
            (true, $"Resource '{Story}' ({TemplateName}) gives"),
            (Health != 0, $"Health: {Health}"),
            (Mana != 0, $"Mana: {Mana}"),
            (MinCoin != 0 || MaxCoin != 0, $"Coins: {MinCoin}-{MaxCoin}"),
            (SkillCheckDifficultyOverride != 0, $"Overrides skill check! {SkillCheckDifficultyOverride}"),
            (ContainsLootItem, "Contain a loot item!"),
            (DamageBuff != 0, "Adds damage buff!"),
            (AttackSpeedBuff != 0, "Adds attack speed buff!"),
        ];
        // The first part applies in any case, so the text is never empty. Story "Well" with Health
        // -5 and MaxCoin 10 gives "Resource 'Well' () gives Health: -5 Coins: 0-10".
        return string.Join(' ', parts.Where(part => part.Applies).Select(part => part.Text));
    }
}
