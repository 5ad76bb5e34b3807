/*
 * Picks a challenge's icon from the tuning by what the tracker counts: first by event, then by
 * weapon, and otherwise the enemy icon.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;

namespace Vantor.Hero.Quests;

/// <summary>The picture that stands for a challenge.</summary>
public static class ProgressTrackerExtensions
{
    public static string? GetSprite(this ProgressChallengeTracker tracker)
    {
        ProgressChallengeTweakable icons = ProgressChallengeTweakable.Instance;
        // For a weapon or enemy challenge, Challenge is null and matches no event arm, so the
        // guarded arms look at WeaponType next. The last arm serves a named enemy and any enemy
        // alike, and would also take an event or weapon that has no arm above it.
        return tracker.Challenge switch
        {
            ProgressEvent.Chest => icons.ChestIcon,
            ProgressEvent.Heal => icons.HealIcon,
            ProgressEvent.Fireball => icons.FireballIcon,
            ProgressEvent.Lightning => icons.LightningIcon,
            ProgressEvent.LockPick => icons.LockPickIcon,
            ProgressEvent.Bash => icons.BashIcon,
            ProgressEvent.Analyze => icons.AnalyzeIcon,
            ProgressEvent.Buy => icons.BuyIcon,
            ProgressEvent.Teleport => icons.TeleportIcon,
            ProgressEvent.Tiger => icons.TigerIcon,
            ProgressEvent.Phoenix => icons.PhoenixIcon,
            ProgressEvent.Dragon => icons.DragonIcon,
            ProgressEvent.Fishing => icons.FishingIcon,
            _ when tracker.WeaponType == typeof(Sword) => icons.SwordIcon,
            _ when tracker.WeaponType == typeof(Bow) => icons.BowIcon,
            _ when tracker.WeaponType == typeof(Staff) => icons.StaffIcon,
            _ => icons.EnemyIcon,
        };
    }
}
