/*
 * Assembles a townsperson from his plan: the figure with its state machine, the walker, the note
 * for small talk and one child object for each of his quests. The other half of the class drives
 * these every frame and expects all of them to be set.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Town.Plan;
using Vantor.Gameplay.Triggers;
using Vantor.Interface.Dungeon.Dialogs;

namespace Vantor.Gameplay.Town;

partial class Townsperson
{
    /// <summary>
    /// Begin fires the name of a Doing value as a trigger, so "Walk", "Talk" and "Work" here must
    /// match that enum. Work() fires the two gestures, which fall back to "Work" by themselves when
    /// their clips end.
    /// </summary>
    static readonly StateMachine Machine = new StateMachine("Locomotion", "Talk", "Work", "Action1", "Action2")
        .Walk("Locomotion", new("Idle", 0), new("Walk", 1.6f))
        .Go("Locomotion", on: "Walk")
        .Go("Talk", on: "Talk")
        .Go("Work", on: "Work")
        .Go("Action1", on: "LookAbout")
        .Go("Action2", on: "Habit")
        .Go("Work", from: "Action1", atEnd: true)
        .Go("Work", from: "Action2", atEnd: true);

    /// <summary>One figure, and below it a container for each of his quests, of which the story shows one at most.</summary>
    public static Template<Townsperson> TemplateFor(Person plan) => new(plan.Name, person =>
    {
        SceneObject body = person.Object;
        body.LocalRotation = plan.Rotation;
        person._plan = plan;
        person._figure = body.AddModel(plan.Model, machine: Machine);
        person._figure.Animator.ClipOf["Work"] = person._figure.Info.Clips.ContainsKey("Fish") ? "Fish" : "Idle";
        person._walker = body.Add<Walker>();
        (person._walker.Agent.Acceleration, person._walker.Agent.TurnSpeed, person._walker.Agent.Radius) = (4, MathF.Tau, Elbowroom);

        var aboveHead = new Vector3(0, person._figure.Info.Height + 0.2f, 0);
        person._smallTalk = body.Create(ProximityInfo.Template, aboveHead);
        // A distance is never below 0, so the trigger never opens the note; SetChatting calls
        // OnEnter and OnExit instead.
        person._smallTalk.ProximityTriggerRadius = 0;   // he decides himself when he speaks
        // AddQuest hands the figure to each quest, so the figure must exist by now.
        person._quests = [.. TownQuest.Chain.Where(link => link.Giver == plan.Name).Select(link => person.AddQuest(link, aboveHead))];
    });

    (EncounterContainer, QuestEncounter) AddQuest(TownQuest link, Vector3 bubbleAt)
    {
        SceneObject holder = Object.Child(link.Quest);
        QuestEncounter quest = holder.Add<QuestEncounter>(giver =>
        {
            (giver.QuestId, giver.QuestStartStory) = (link.Quest, link.OfferStories);
            (giver.QuestProgressStory, giver.CompleteQuestStory) = (link.WaitingStory, link.EndStory);
            (giver.NpcCharacterNode, giver.Bubble) = (_figure, holder.Create(StoryBubble.Template, bubbleAt));
        });
        // Each link shows from the completion of the one before, given enough trophies, until its
        // own completion. The Quest property relies on this when it returns the first active one
        // it finds.
        holder.Add<EncounterRequirement>(rule =>
        {
            (rule.HideUntilQuestCompleted, rule.TrophiesRequired) = (link.Previous, link.Trophies);
            (rule.HideAfterQuestCompleted, rule.AllowHideDuringScene) = (link.Quest, true);
        });
        return (holder.Add<EncounterContainer>(container => (container.AggroRange, container.Figure) = (TownScene.Reach, _figure)), quest);
    }
}
