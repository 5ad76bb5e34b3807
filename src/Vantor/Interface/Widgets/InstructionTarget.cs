namespace Vantor.Interface.Widgets;

/// <summary>Marks an element that the tutorial may point at.</summary>
public sealed class InstructionTarget : Component
{
    Func<bool>? _applies;

    public enum InstructionTargetId
    {
        QuestLog, QuestLogItem, QuestStartButton, Inventory, InventoryItem, InventoryEquip, Fountain, Map,
        MasteryMenu, MasteryLearn, MasteryCastSpell, PetAvailable, PetInventory, PetEquip, QuestGoals, Backpack,
    }

    public InstructionTargetId Id { get; private set; }
    public InstructionTooltip.TooltipDirection Direction { get; private set; }

    /// <summary>Null until the tutorial first has something to say here.</summary>
    public InstructionTooltip? Tooltip { get; internal set; }

    /// <summary>Not behind a dialog, where a hint would ask for a click that the player can't make.</summary>
    internal bool CanBePointedAt => IsActive && !Game.Pointer.IsBehindModal(((Element)Object).Canvas) && _applies?.Invoke() != false;

    /// <summary>Whether a tutorial has looked at it. Each is offered once, when it is first shown.</summary>
    internal bool IsRegistered { get; set; }

    /// <param name="applies">
    /// Needed where one template serves in several places, to tell the one that is meant: the row for toxicology (Fountain),
    /// the heal spell (MasteryLearn), the bag and the details of the hero's own screen (InventoryItem, InventoryEquip).
    /// </param>
    public static InstructionTarget Mark(
        Element element, InstructionTargetId id, InstructionTooltip.TooltipDirection direction, Func<bool>? applies = null)
    {
        if (id is InstructionTargetId.Fountain or InstructionTargetId.MasteryLearn
            or InstructionTargetId.InventoryItem or InstructionTargetId.InventoryEquip)
            ArgumentNullException.ThrowIfNull(applies);
        return element.Add<InstructionTarget>(target => (target.Id, target.Direction, target._applies) = (id, direction, applies));
    }

    protected override void OnEnable() => TutorialTooltipManager.Instance?.RegisterTarget(this);
}
