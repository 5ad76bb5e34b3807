/*
 * Turns a challenge row into a goal and counts towards it. The constructor sorts the goal word
 * into exactly one of Challenge, WeaponType and EnemyType, and leaves the other two null. Deeds
 * come in through TrackProgress and slain enemies through TrackProgressEnemyDefeated; on a match
 * both go through Advance, which raises Progress and calls the handler.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.Hero.Items;

namespace Vantor.Hero.Quests;

/// <summary>A challenge that the hero works on. It counts one of three things: an event, enemies of a type, or enemies slain with a weapon.</summary>
public sealed class ProgressChallengeTracker
{
    static readonly Dictionary<string, Type> Weapons = new() { ["Sword"] = typeof(Sword), ["Bow"] = typeof(Bow), ["Staff"] = typeof(Staff) };

    /// <summary>
    /// Words are matched exactly, case included: "Lockpick" is found here, "LockPick" isn't. An
    /// event without an entry, such as ManaPotion, can't be the goal of a row.
    /// </summary>
    static readonly Dictionary<string, ProgressEvent> Events = new()
    {
        ["Chest"] = ProgressEvent.Chest,
        ["Heal"] = ProgressEvent.Heal,
        ["Fireball"] = ProgressEvent.Fireball,
        ["Lightning"] = ProgressEvent.Lightning,
        ["Lockpick"] = ProgressEvent.LockPick,
        ["Bash"] = ProgressEvent.Bash,
        ["Analyze"] = ProgressEvent.Analyze,
        ["Buy"] = ProgressEvent.Buy,
        ["Teleport"] = ProgressEvent.Teleport,
        ["Tiger"] = ProgressEvent.Tiger,
        ["Phoenix"] = ProgressEvent.Phoenix,
        ["Dragon"] = ProgressEvent.Dragon,
        ["Fishing"] = ProgressEvent.Fishing,
    };

    readonly ProgressChallengeRecord _row;

    public ProgressChallengeTracker(ProgressChallengeRecord row, int progress = 0)
    {
        (_row, Progress) = (row, progress);
        string goal = row.Challenge ?? throw new ArgumentException($"Unable to track challenge {row.Challenge}");
        // Any word that is neither event nor weapon is taken as an enemy type without a check:
        // "Bow" sets WeaponType, "Enemy" sets EnemyType to the empty text, and an unknown word
        // waits for an enemy of that name.
        if (Events.TryGetValue(goal, out ProgressEvent challenge))
            Challenge = challenge;
        else if (Weapons.TryGetValue(goal, out Type? weapon))
            WeaponType = weapon;
        else
            EnemyType = goal == "Enemy" ? "" : goal;
    }

    public ProgressEvent? Challenge { get; }

    /// <summary>Empty when any enemy will do.</summary>
    public string? EnemyType { get; }

    public Type? WeaponType { get; }

    /// <summary>The trophies that unlock the challenge, which are also its identity.</summary>
    public int Trophies => _row.Trophies;

    public int Amount => _row.Amount;
    public int Progress { get; private set; }
    public bool IsFinished => Progress >= Amount;

    public int RewardXp => _row.RewardXp;
    /// <summary>
    /// A reward that the row leaves out counts as 0.
    /// </summary>
    public int RewardReviveTokens => _row.RewardReviveTokens ?? 0;
    public int RewardQuestSpeedupTokens => _row.RewardQuestSpeedupTokens ?? 0;
    public int RewardShopRefreshTokens => _row.RewardShopRefreshTokens ?? 0;
    public int RewardDungeonEscapeTokens => _row.RewardDungeonEscapeTokens ?? 0;
    public int RewardSkillRerollTokens => _row.RewardSkillRerollTokens ?? 0;

    public string GetDescription() => string.Format(_row.DescriptionTemplate, Amount);

    public void TrackProgress(ProgressEvent challenge, Action<ProgressChallengeTracker>? handler)
    {
        if (Challenge == challenge)
            Advance(challenge.ToString(), handler);
    }

    /// <param name="weaponType">None when a spell or a pet dealt the last blow.</param>
    public void TrackProgressEnemyDefeated(string enemyType, Type? weaponType, Action<ProgressChallengeTracker>? handler)
    {
        // Without the null check, a kill by spell or pet would match a challenge that has no
        // weapon, as null equals null. The types must be the same: a class derived from Sword
        // wouldn't count.
        if (WeaponType != null && WeaponType == weaponType)
            Advance($"weapon type {WeaponType.Name}", handler);
        else if (EnemyType == "")
            Advance("any enemy", handler);
        else if (EnemyType != null && EnemyType == enemyType)
            Advance($"enemy type '{EnemyType}'", handler);
    }

    void Advance(string what, Action<ProgressChallengeTracker>? handler)
    {
        // With an Amount of 3, the third match calls the handler with IsFinished already true, and
        // a fourth returns here without a call.
        if (IsFinished)
            return;
        Progress++;
        LogManager.GetLogger<ProgressChallengeTracker>().LogTrace($"ProgressChallenge updated for {what}: {Progress}/{Amount}");
        handler?.Invoke(this);
    }
}
