using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;

namespace Vantor.Combat.Replay;

/// <summary>What the player asked for in one tick, whether or not the hero could do it.</summary>
public sealed record TickArguments(bool IsEscaping, SpellMastery? SpellMastery, PetActionArguments? PetActionArguments)
{
    public static TickArguments None { get; } = new(false, null, null);

    public (PetAction? Action, bool IsLastUsage) PetAction => (PetActionArguments?.Action, PetActionArguments?.IsLastUsage ?? false);

    /// <summary>What the tiger hears of the hero's orders: it retreats with him and shares his heals.</summary>
    internal TickArguments ForCompanion() =>
        SpellMastery is null or HealMastery && PetActionArguments is null ? this : new(IsEscaping, SpellMastery as HealMastery, null);
}
