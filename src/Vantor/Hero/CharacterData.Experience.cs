using Vantor.GameData;

namespace Vantor.Hero;

// Experience brings levels; trophies decide how hard and how rich the dungeons are.
partial class CharacterData
{
    public PowerLevelRecord PowerLevel => PowerLevelRecord.GetPowerLevelForTrophies(Trophies);
    public int PowerLevelNumber => PowerLevel.PowerLevel;

    /// <summary>The level around which loot and the shop's items are made.</summary>
    public int LootItemTargetLevel => XpLevel;

    /// <summary>All levels that one call completes cost what the first of them costs.</summary>
    public int AddXp(int delta, string reason)
    {
        int change = Apply(XpWithinLevel, delta, value => XpWithinLevel = value);
        Analytics.TrackXpAmountChanged(change, reason);
        int needed = XpLevelRecord.GetLevel(XpLevel).XpForLevel;
        while (XpWithinLevel >= needed && XpLevel < XpLevelRecord.LastLevel)
        {
            XpWithinLevel -= needed;
            AddLevels(1);
        }
        return change;
    }

    /// <summary>Pays the rewards of every level that is left behind, and stays within the experience table.</summary>
    public int AddLevels(int delta)
    {
        int former = XpLevel;
        XpLevel = (int)Math.Clamp((long)former + delta, 1, XpLevelRecord.LastLevel);
        for (int level = former; level < XpLevel; level++)
            PayRewardsOf(XpLevelRecord.GetLevel(level));
        TakeBaseValuesOfLevel();
        return XpLevel - former;
    }

    void PayRewardsOf(XpLevelRecord level)
    {
        static void Pay(int? reward, Func<int, string, int> add)
        {
            if (reward is { } amount)
                add(amount, "LevelUpReward");
        }

        Pay(level.WeaponMastery, AddWeaponMasteryPoints);
        Pay(level.SpellMastery, AddSpellMasteryPoints);
        Pay(level.SkillPoints, AddSkillPoints);
        Pay(level.ReviveTokens, AddReviveTokens);
        Pay(level.ShopRefreshTokens, AddShopRefreshTokens);
        Pay(level.QuestSpeedupTokens, AddQuestSpeedupTokens);
        Pay(level.DungeonEscapeTokens, AddDungeonEscapeTokens);
        Pay(level.SkillRerollTokens, AddSkillRerollTokens);
    }

    void TakeBaseValuesOfLevel()
    {
        XpLevelRecord level = XpLevelRecord.GetLevel(XpLevel);
        (BaseHealth, BaseMana) = (level.Health, level.Mana);
    }
}
