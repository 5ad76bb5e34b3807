using Vantor.Hero;
using Vantor.Hero.Items;

namespace Vantor.Bot;

/// <summary>How a person plays. The shares are of the hero's full health.</summary>
public sealed record Temper
{
    /// <summary>Heals in time, analyses what he drinks, weighs affixes and takes the best quest that he can win. He walks by clicks.</summary>
    public static Temper Careful { get; } = new() { IsCareful = true, HealsBelow = 0.45f, SeeksFightsAbove = 0.6f, RetreatsBelow = 0.15f };

    /// <summary>Takes any quest, casts when he thinks of it, drinks what he finds and wears the newest item. He walks by keys.</summary>
    public static Temper Careless { get; } = new() { HealsBelow = 0.25f, SeeksFightsAbove = 0.35f };

    public bool IsCareful { get; init; }

    /// <summary>Has fits of senseless input, clicks in bursts and twice, and closes the game at any moment.</summary>
    public bool IsRestless { get; init; }

    public string Name => (IsCareful ? "careful" : "careless") + (IsRestless ? "-restless" : "");
    public float HealsBelow { get; init; }

    /// <summary>With less he leaves those enemies alone that aren't in his way.</summary>
    public float SeeksFightsAbove { get; init; }

    /// <summary>With less, and no revival to pay for, he runs from a fight and escapes from the dungeon if he has a token.</summary>
    public float RetreatsBelow { get; init; }

    public bool WouldWear(Item item)
    {
        CharacterData hero = PlayerState.CharacterData;
        return hero.CanEquip(item) && (hero.GetEquippedInSlotOf(item) is not { } worn || WorthOf(item) > WorthOf(worn));
    }

    /// <summary>In item levels.</summary>
    public float WorthOf(Item item)
    {
        int level = item.Definition.PowerLevel;
        if (!IsCareful)
            return level;

        int mastery = item is Weapon weapon ? PlayerState.CharacterData.GetWeaponMastery(weapon) : 0;
        int extras = mastery + BitOperations.PopCount((ulong)item.AffixFlags);
        return level + (extras * (0.5f + (0.08f * level)));
    }
}
