/*
 * Routes each change of a counter through Apply, which clamps the sum, stores it through the
 * caller's lambda and hands back the real change. Coins, trophies, points and tokens then report
 * that change to Analytics, so a request that was cut short is logged as it took effect. Health
 * and mana report nothing and carry no Saved mark: the constructor fills them from the combat
 * spec.
 */
using CorvaneCore.Logging;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;
using Vantor.Tessary;

namespace Vantor.Hero;

/// <summary>
/// The hero: all that the player has achieved, and the run under way. This file has the counters, the others one topic each.
/// Every Add takes a signed change, keeps the counter between 0 and its top, and returns the change that it really made.
/// </summary>
public sealed partial class CharacterData
{
    static readonly ILogger Logger = LogManager.GetLogger<CharacterData>();

    public CharacterData(Weapon weapon, Armor armor)
    {
        (Weapon, Armor, _questSlots) = (weapon, armor, new QuestSlots(this));
        TakeBaseValuesOfLevel();
        CombatSpec spec = GetCombatSpec(isPetAlive: true);
        (Health, Mana) = (spec.MaxHealth, spec.MaxMana);
    }

    public AnalyticsSender Analytics => field ??= new AnalyticsSender(this);

    /// <summary>Potions may raise it above the maximum of the combat spec.</summary>
    public int Health { get; private set; }

    public int Mana { get; private set; }

    public bool HasTokens => ReviveTokens > 0 || QuestSpeedupTokens > 0 || ShopRefreshTokens > 0 || DungeonEscapeTokens > 0 || SkillRerollTokens > 0;

    public int AddHealth(int delta) => Apply(Health, delta, value => Health = value);

    public int AddMana(int delta) => Apply(Mana, delta, value => Mana = value);

    /// <summary>
    /// An overdraft isn't refused: with 30 coins, a delta of -50 leaves 0 and returns -30.
    /// </summary>
    public int AddCoins(int delta, string reason)
    {
        int change = Apply(Coins, delta, value => Coins = value);
        Analytics.TrackCoinBalanceChange(change, reason);
        return change;
    }

    /// <summary>Trophies stop where the table of power levels ends. They may unlock quest slots and challenges.</summary>
    public int AddTrophies(int delta, string reason)
    {
        int change = Apply(Trophies, delta, value => Trophies = value, top: PowerLevelRecord.MaxTrophies);
        // Comes after the store, so that the slots are checked against the new count, and runs
        // even if the change was cut to 0.
        CheckQuestSpawn(questWasUsed: false, questSlotWasClaimed: false);
        Analytics.TrackTrophyCountChanged(change, reason);
        UpdateTrackers();
        return change;
    }

    public int AddWeaponMasteryPoints(int delta, string reason) =>
        AddPoints(MasteryCategory.Weapon, delta, reason, value => WeaponMasteryPoints = value);

    public int AddSpellMasteryPoints(int delta, string reason) =>
        AddPoints(MasteryCategory.Spell, delta, reason, value => SpellMasteryPoints = value);

    public int AddSkillPoints(int delta, string reason) =>
        AddPoints(MasteryCategory.Skill, delta, reason, value => SkillPoints = value);

    public int AddReviveTokens(int delta, string reason) =>
        AddTokens(ReviveTokens, delta, reason, value => ReviveTokens = value, Analytics.TrackReviveTokensChanged);

    public int AddQuestSpeedupTokens(int delta, string reason) =>
        AddTokens(QuestSpeedupTokens, delta, reason, value => QuestSpeedupTokens = value, Analytics.TrackQuestSpeedupTokensChanged);

    public int AddShopRefreshTokens(int delta, string reason) =>
        AddTokens(ShopRefreshTokens, delta, reason, value => ShopRefreshTokens = value, Analytics.TrackShopRefreshTokensChanged);

    public int AddDungeonEscapeTokens(int delta, string reason) =>
        AddTokens(DungeonEscapeTokens, delta, reason, value => DungeonEscapeTokens = value, Analytics.TrackDungeonEscapeTokensChanged);

    public int AddSkillRerollTokens(int delta, string reason) =>
        AddTokens(SkillRerollTokens, delta, reason, value => SkillRerollTokens = value, Analytics.TrackSkillRerollTokensChanged);

    /// <summary>
    /// The category picks the count that is read, the lambda the one that is written, so both must
    /// mean the same counter.
    /// </summary>
    int AddPoints(MasteryCategory category, int delta, string reason, Action<int> store)
    {
        int change = Apply(GetMasteryPoints(category), delta, store);
        Analytics.TrackMasteryPointsChanged(category.ToString(), change, reason);
        return change;
    }

    /// <summary>
    /// The count is a copy from before the store, so count + change is the new balance: 3 tokens
    /// and a delta of -5 report -3 and 0.
    /// </summary>
    static int AddTokens(int count, int delta, string reason, Action<int> store, Action<int, string, int> report)
    {
        int change = Apply(count, delta, store);
        report(change, reason, count + change);
        return change;
    }

    static int Apply(int count, int delta, Action<int> store, int top = int.MaxValue)
    {
        // The sum is taken as a long, since int.MaxValue + 1 would wrap to a negative int and
        // clamp to 0 instead of the top. A count already above the top drops to it even with a
        // delta of 0.
        int value = (int)Math.Clamp((long)count + delta, 0, top);
        store(value);
        return value - count;
    }

    /// <summary>
    /// The shift binds tighter than the &amp;: bits 5 has numbers 0 and 2 set, but not 1. Numbers
    /// must stay within 0 to 31, because an int shift wraps at 32.
    /// </summary>
    static bool HasBit(int bits, int number) => (bits & 1 << number) != 0;

    static void AddOnce(List<string> names, string name)
    {
        if (!names.Contains(name))
            names.Add(name);
    }
}
