using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Fishing;

namespace Vantor.Bot.Town;

/// <summary>Plays one stay in the town, until the hero has entered the next quest.</summary>
/// <param name="afterErrand">Called whenever he is back on the square, with the errand's name.</param>
public sealed class Townsman(Player player, Action<string> afterErrand)
{
    const int MostWalks = 3;

    readonly Square _square = new(player);

    /// <summary>The tutorial may cut them short by sending him on his first quest.</summary>
    public void RunErrands()
    {
        var (log, shopper, wardrobe) = (new QuestDesk(player, _square), new Shopper(player, _square), new Wardrobe(player, _square));
        (string Name, Action Run)[] errands =
        [
            ("coming home", () => { }),
            ("the tutorial", FollowHints),
            ("claiming", log.ClaimAll),
            ("the tutorial", FollowHints),
            ("dressing", wardrobe.Dress),
            ("buying books", shopper.BuyBooks),
            ("learning", new Student(player, _square).Learn),
            ("the smithy", shopper.BuyEquipment),
            ("buying baits", shopper.BuyBaits),
            ("fishing", Fish),
            ("buying pet food", shopper.BuyPetFood),
            ("feeding", wardrobe.TendPets),
            ("selling fish", wardrobe.SellFish),
            ("talking", Talk),
            ("the tutorial", FollowHints),
        ];

        foreach ((string name, Action run) in errands)
        {
            run();
            if (player.Hero.CurrentDungeonQuest is null)
                new Fidget(player).Perhaps(chance: 0.2);
            if (player.Hero.CurrentDungeonQuest != null)
                return;

            _square.Return();
            afterErrand(name);
        }
    }

    public void SetOut()
    {
        if (player.Hero.CurrentDungeonQuest is null)
            new QuestDesk(player, _square).SetOut();
    }

    void FollowHints()
    {
        var headway = new Headway(player, patienceSeconds: 60);
        while (player.Hero.CurrentDungeonQuest is null && !player.Hero.TutorialCompleted)
        {
            player.Hands.Wait(0.5f);
            headway.Expect(-player.Hero.TutorialStepsDone, () => $"The tutorial doesn't get past '{player.Hint()?.Id}'.");
            if (_square.TryAnswer())
                continue;
            if (player.Hint() is { } hint)
                player.TryFollow(hint);
            else if (player.IsFree)
                return;
            else
                player.Hands.TryPress(Key.T);
        }
    }

    void Fish()
    {
        if (PlayerState.Baits.Values.Sum() > 0 && _square.Find<FishingEncounter>() is { } jetty)
            new Angler(player).Fish(_square.WalkInto<FishingPopup>(jetty));
    }

    /// <summary>To all who offer a quest, and now and then to somebody who has only a story.</summary>
    void Talk()
    {
        foreach (QuestEncounter giver in player.Game.World.FindAll<QuestEncounter>().ToList())
        {
            // Somebody else's story may stop him on the way.
            for (int walks = 0; walks < MostWalks && giver.ProgressOf(player.Hero) is null && !player.Hero.HasCompletedQuest(giver.QuestId); walks++)
                _square.TalkTo(giver.Object.FindAbove<EncounterContainer>()!);
        }

        if (player.Dice.Next(2) == 0 && _square.Find<StoryEncounter>() is { } happening)
            _square.TalkTo(happening);
    }
}
