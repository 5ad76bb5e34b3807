/*
 * Works out which reminders await a hero and when each falls due. The tuples are produced lazily,
 * so the hero's timers and slots are read during enumeration, and a moment that isn't after now
 * yields no reminder.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero;

namespace Vantor.Notifications;

/// <summary>What will be waiting for the hero, and when.</summary>
static class Reminders
{
    public static IEnumerable<(string Title, string Description, DateTimeOffset Time)> For(CharacterData hero, DateTimeOffset now)
    {
        DateTimeOffset nextQuest = hero.GetNextQuestSpawnTime();
        int emptySlots = nextQuest > now ? hero.QuestSlotClaimedCount - hero.QuestSlotsWithQuestCount : 0;
        if (emptySlots >= 1)
        {
            // The first slot fills at nextQuest, so only the others add an interval: 3 empty
            // slots, 30 minutes apart from 12:00, are full at 13:00.
            DateTimeOffset allFilled = nextQuest.AddMinutes((emptySlots - 1) * QuestTweakable.Instance.NewQuestSpawnIntervalMinutes);
            yield return ("Orlenne needs you!", QuestsWaiting(hero.ActiveQuests.Count + emptySlots), allFilled);
        }
        // With one empty slot the reminder above already falls on nextQuest, so this needs two.
        if (emptySlots >= 2)
            yield return ("New Quest Available", "A new quest is available for you to play!", nextQuest);

        // The latest of the three restocks, so one reminder covers them.
        DateTimeOffset allRestocked =
            new[] { hero.GetNextShopRerollTime(), hero.GetNextPetFoodShopRerollTime(), hero.GetNextBaitShopRerollTime() }.Max();
        if (allRestocked > now)
            yield return ("New Shop Items Available", "New items are available in city shops!", allRestocked);

        if (hero.GetNextPetFeedingTime() > now)
            yield return ("Feeding time!", "Your pets are hungry. Time to feed them!", hero.GetNextPetFeedingTime());
    }

    static string QuestsWaiting(int count) => count == 1
        ? "You have a quest available! Help out Orlenne by completing it!"
        : $"You have {count} quests available! Help out Orlenne by completing a few of them!";
}
