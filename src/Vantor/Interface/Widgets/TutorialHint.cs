/*
 * Ties steps of the tutorial to the kinds of element they point at, with a text and a condition
 * for each. NextFor takes the first row for a target whose step the hero has not completed, so the
 * order of rows matters where a target serves two steps: the quest log gets StartQuestLog until
 * QuestStart is completed, and CompleteQuestLog after that. It returns null once no such row is
 * left. Whether the hint may show yet is a separate question for IsDue, whose answer can change
 * while the hint stays the same. Fountain and Heal have no condition there and are due at once.
 */
using Vantor.Hero;
using Step = Vantor.Hero.TutorialInstructionStep;
using Target = Vantor.Interface.Widgets.InstructionTarget.InstructionTargetId;

namespace Vantor.Interface.Widgets;

/// <summary>What one step of the tutorial says at one kind of element.</summary>
sealed record TutorialHint(Step Step, Target Target, string Topic)
{
    /// <summary>In the order of the steps.</summary>
    static readonly TutorialHint[] All =
    [
        new(Step.QuestStart, Target.QuestLog, "StartQuestLog"),
        new(Step.QuestStart, Target.QuestLogItem, "StartQuestItem"),
        new(Step.QuestStart, Target.QuestStartButton, "StartQuestButton"),
        new(Step.Inventory, Target.Inventory, "Inventory"),
        new(Step.Inventory, Target.InventoryItem, "InventoryItem"),
        new(Step.Inventory, Target.InventoryEquip, "InventoryEquip"),
        new(Step.QuestEnd, Target.QuestLog, "CompleteQuestLog"),
        new(Step.QuestEnd, Target.QuestLogItem, "CompleteQuestItem"),
        new(Step.Fountain, Target.Fountain, "Fountain"),
        new(Step.Mastery, Target.MasteryMenu, "MasteryMenu"),
        new(Step.Mastery, Target.MasteryLearn, "UnlockHeal"),
        new(Step.Map, Target.Map, "Map"),
        new(Step.Heal, Target.MasteryCastSpell, "CastSpell"),
        new(Step.Pets, Target.PetAvailable, "PetAvailable"),
        new(Step.Pets, Target.PetInventory, "PetInventory"),
        new(Step.Pets, Target.PetEquip, "PetEquip"),
        new(Step.QuestGoal, Target.QuestGoals, "QuestGoals"),
        new(Step.Backpack, Target.Backpack, "Backpack"),
    ];

    /// <summary>
    /// The id is joined from a fixed prefix and the topic, so Map gives TutorialInstructionMap.
    /// Renaming a topic in the table therefore changes which text is looked up.
    /// </summary>
    public string TextId => "TutorialInstruction" + Topic;

    /// <summary>That of the earliest step which is still to do.</summary>
    public static TutorialHint? NextFor(Target target, CharacterData hero) =>
        Array.Find(All, hint => hint.Target == target && !hero.IsTutorialStepCompleted(hint.Step));

    /// <summary>Whether the hero has come to where the step makes sense.</summary>
    public bool IsDue(CharacterData hero, bool hasChallengeMoved) => Step switch
    {
        Step.QuestStart => hero.ActiveQuests is [{ taskCompleted: false }, ..],
        Step.Inventory => hero is { DungeonsCompleted: >= 1, Boots: null } && hero.IsTutorialStepCompleted(Step.QuestEnd),
        Step.QuestEnd => hero.ActiveQuests is [{ taskCompleted: true }, ..],
        Step.Mastery => hero.DungeonsCompleted >= 2 && hero.HealMasteryDiscovered > hero.HealMastery,
        Step.Map => hero is { CurrentDungeonStats.TaskCompleted: true, CurrentDungeonQuest.RequiredAmount: > 0 },
        Step.Pets => hero.Pet is null && PlayerState.Pets.Count > 0,
        Step.QuestGoal => hero is { DungeonsCompleted: 4 or 5, CurrentDungeonQuest: not null } && hasChallengeMoved,
        Step.Backpack => hero is { DungeonsCompleted: 4 or 5, CurrentDungeonStats.CombinedLootCount: > 0 },
        _ => true,
    };
}
