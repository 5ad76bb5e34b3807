/*
 * Clears the popups that open during a run, one with each call. TryAnswer looks for a popup;
 * Answer picks a reaction by its type, carries it out and waits until the popup is gone. With no
 * popup and no current quest it heads for the town instead. The Explorer takes a true result as
 * progress, and the handlers of stories and ponds mark the place in the shared Route as left, so
 * that it isn't chosen again while nothing has changed.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Dungeon.Fishing;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Bot.Runs;

/// <summary>Sees each popup of a run through to its end.</summary>
sealed class Answers(Player player, Route route, RunReport report)
{
    /// <summary>How often he lets a portal that lies in his way ask, before he takes it.</summary>
    const int MostRefusals = 3;

    /// <summary>
    /// Counted over the whole run and over all portals together, as one Answers serves the run and
    /// nothing sets this back.
    /// </summary>
    int _refusals;

    Hands Hands => player.Hands;

    /// <summary>Returns whether there was one, or the run is over.</summary>
    public bool TryAnswer()
    {
        // A popup goes first even when the quest is over, since GoHome stops as soon as one shows.
        if (player.Find<Popup>() is { } popup)
            Answer(popup);
        else if (player.Hero.CurrentDungeonQuest is null)
            GoHome();
        else
            return false;
        return true;
    }

    void Answer(Popup popup)
    {
        Action answer = popup switch
        {
            SkillCheckPopup dialog => () => new SkillChecks(player, route, dialog).Play(),
            AltarPopup => ChooseBlessing,
            DungeonExitPortalPopup => AnswerPortal,
            StoryPopup story => () => Listen(story),
            PetFoundPopup => FreePet,
            FishingPopup pond => () => Fish(pond),
            QuestEndLosePopup => AnswerDeath,
            DungeonSummaryPopup summary => () => new LootSorter(player).Sort(summary),
            _ => () => Hands.StrikeUntil(Key.Escape, () => popup.IsDestroyed || !popup.IsActive, $"the {popup.GetType().Name} to close"),
        };
        answer();
        Hands.WaitUntilGone(popup);
    }

    void ChooseBlessing()
    {
        bool isLeft = player.Dice.Next(2) == 0;
        player.Tell($"At an altar he takes the blessing on the {(isLeft ? "left" : "right")}.");
        Hands.Press(isLeft ? Key.Digit1 : Key.Digit2);
    }

    void AnswerPortal()
    {
        // The goal is brought up to date first, so a portal that has just become the goal is taken
        // at once, without counting. Otherwise the first three offers are refused, and the fourth
        // makes 4 > 3 and takes him through.
        EncounterContainer portal = route.Nearest<DungeonExitEncounter>();
        route.Update();
        bool leaves = route.Goal == portal || ++_refusals > MostRefusals;
        player.Tell(leaves ? "He steps through the portal." : "The portal is open, but he has more to see.");
        Hands.Press(leaves ? Key.Enter : Key.Escape);
        if (leaves)
            Hands.WaitFor<DungeonSummaryPopup>();
    }

    void Listen(StoryPopup story)
    {
        // Left before he reads: if the story brings a key or ends the task, the situation differs
        // from the one noted here, and the place is open again.
        route.Leave(route.Nearest<StoryEncounter>());
        player.Read(story);
    }

    void FreePet()
    {
        player.Tell("He opens a cage, and its captive follows him.");
        Hands.Press(Key.Enter);
    }

    void Fish(FishingPopup pond)
    {
        route.Leave(route.Nearest<FishingEncounter>());
        new Angler(player).Fish(pond);
    }

    void AnswerDeath()
    {
        bool revives = player.Hero.ReviveTokens > 0;
        player.Tell(revives ? "A token brings him back to life." : "He has no token to rise again, and gives up.");
        Hands.Press(revives ? Key.Enter : Key.Escape);
        if (revives)
            report.Revivals++;
    }

    /// <summary>After a death the game waits for any key.</summary>
    void GoHome() => Hands.StrikeUntil(Key.Space, () => player.IsInTown || player.Sees<Popup>(), "the way home");
}
