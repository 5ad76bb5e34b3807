/*
 * Plays a skill check dialog through question after question. Each round of Play waits until the
 * dialog is gone, asks or offers a reroll; TrySkill then clicks an open skill, and when it
 * declines, Decide agrees or leaves and the loop ends. What he decides is noted in the shared
 * Route, so that he doesn't walk straight back.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;
using Skill = Vantor.Interface.Dungeon.Dialogs.SkillCheckEntry.Config.ButtonType;

namespace Vantor.Bot.Runs;

/// <summary>The dialog of a gate, a chest or a fountain, with all its rolls.</summary>
sealed class SkillChecks(Player player, Route route, SkillCheckPopup dialog)
{
    const int MostTries = 200;

    Hands Hands => player.Hands;
    /// <summary>
    /// A button that is there but out of the pointer's reach doesn't count as a question yet.
    /// </summary>
    bool IsAsking => dialog.Control("Negative") is { } no && player.Game.Pointer.CanReach(no);

    public void Play()
    {
        // Read now, because a destroyed dialog has no parts left and would give an empty title.
        string title = Reading.TitleOf(dialog);
        for (int tries = 0; tries < MostTries; tries++)
        {
            Hands.WaitUntil(() => dialog.IsDestroyed || IsAsking || Reels.IsRerollOffered(player), $"the next question of '{title}'");
            if (dialog.IsDestroyed)
            {
                player.Tell($"{title}: it opens.");
                return;
            }

            // The wait has ended and the dialog still stands, so this is the reroll offer.
            if (!IsAsking)
            {
                Reels.AnswerReroll(player);
            }
            else if (!TrySkill(title))
            {
                Decide(title);
                return;
            }
        }

        throw player.Stuck($"'{title}' has withstood {MostTries} tries.");
    }

    /// <summary>The lock first, since a bash hurts. Only the careful analyse, and those whom the tutorial asks to.</summary>
    bool TrySkill(string title)
    {
        if (dialog.Parts<SkillCheckEntry>().FirstOrDefault(entry => entry.CanInteract) is not { } skill)
            return false;
        // Only the first skill that can be clicked is looked at, so declining it here leads to
        // Decide.
        if (skill.Type == Skill.Toxicology && !player.Temper.IsCareful && player.Hint() is null)
            return false;

        player.Tell($"{title}: he " + skill.Type switch
        {
            Skill.LockPick => "tries to pick the lock.",
            Skill.ForceDoor => "throws himself against it.",
            _ => "analyses it.",
        });
        Hands.Click(skill);
        Hands.Wait();
        return true;
    }

    void Decide(string title)
    {
        var yes = (PushButton?)dialog.Control("Positive");
        // A missing button counts as a gate too. Otherwise he agrees unless the button is red.
        bool isGate = yes is not { CanInteract: true }, agrees = !isGate && yes!.Tone != Tone.Red;
        player.Tell($"{title}: {(isGate ? "he has no key." : agrees ? $"\"{yes!.Text}\"" : "he leaves it alone.")}");
        route.Leave(isGate ? route.Nearest<GateEncounter>() : route.Nearest<ResourceEncounter>());
        Hands.Press(agrees ? Key.Enter : Key.Escape);
    }
}
