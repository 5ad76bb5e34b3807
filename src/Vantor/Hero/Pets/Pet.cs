using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Hero.Pets;

/// <summary>A companion of the hero. It grows by being fed, and its level decides its passive effect and its skill.</summary>
public sealed class Pet
{
    public const int FoodRequestCount = 3;

    PetRecord _level;

    Pet(PetType type, PetRecord level, int xp, FoodRequest[] foodRequests) => (Type, _level, Xp, FoodRequests) = (type, level, xp, foodRequests);

    public PetType Type { get; }
    public int PowerLevel => _level.PowerLevel;
    public int XpToNextLevel => _level.XpToNextLevel;
    public PetAffix Affix => _level.Affix;
    public PetAction Action => _level.Action;

    /// <summary>The experience gathered within the present level.</summary>
    public int Xp { get; private set; }

    public bool HasNextLevel => PowerLevel < XpLevelRecord.LastLevel;

    public IReadOnlyList<FoodRequest> FoodRequests { get; }

    /// <summary>The meals that the pet still waits for. One that can't grow any more wants none.</summary>
    public IEnumerable<FoodRequest> OpenRequests => HasNextLevel ? FoodRequests.Where(request => !request.IsFulfilled) : [];

    /// <summary>The fish of this feeding period have been chosen.</summary>
    public bool IsFoodRequested { get; set; }

    public int InitialHealth => (Action as TigerPetAction)?.MaxHealth ?? 0;

    /// <summary>The factor on the hero's healing that reaches the pet: a plain factor, despite its name.</summary>
    public int HealingEffectPercentage => (Action as TigerPetAction)?.HealingEffectPercentage ?? 0;

    /// <summary>How often the skill can be used in one run; -1 for a tiger, whose health is its only limit.</summary>
    public int UsageCap => Action switch
    {
        DragonPetAction dragon => dragon.ActiveUsageCap,
        PhoenixPetAction phoenix => phoenix.ActiveUsageCap,
        _ => -1,
    };

    public PetVisualRecord VisualRecord => PetVisualRecord.Get(Type.ToString());
    public string Name => VisualRecord.Name;
    public string? InventorySprite => VisualRecord.Sprite;
    public Template? Prefab => VisualRecord.GetPrefab();
    public string? ActivateSprite => PetsTweakable.Instance.ActivateButtonIcon;
    public string? DeactivateSprite => PetsTweakable.Instance.DeactivateButtonIcon;

    public string? ActiveIcon => Type switch
    {
        PetType.Tiger => PetsTweakable.Instance.TigerActiveIcon,
        PetType.Dragon => PetsTweakable.Instance.DragonActiveIcon,
        PetType.Phoenix => PetsTweakable.Instance.PhoenixActiveIcon,
    };

    public string? PassiveIcon => Type switch
    {
        PetType.Tiger => PetsTweakable.Instance.TigerPassiveIcon,
        PetType.Dragon => PetsTweakable.Instance.DragonPassiveIcon,
        PetType.Phoenix => PetsTweakable.Instance.PhoenixPassiveIcon,
    };

    /// <summary>None for a number that is no species.</summary>
    public static Pet? CreatePet(PetType petType, int level, int currentXp = 0, IReadOnlyList<bool>? foodRequestsFullfilled = null)
    {
        if (!Enum.IsDefined(petType))
            return null;
        FoodRequest[] requests =
            [.. Enumerable.Range(0, FoodRequestCount).Select(slot => new FoodRequest { IsFulfilled = foodRequestsFullfilled?[slot] ?? false })];
        return new Pet(petType, PetRecord.Get(petType, level), currentXp, requests);
    }

    /// <summary>Raises the pet by as many levels as the experience completes. On the last level it stays, with a full bar.</summary>
    public void GainXp(int xpGain)
    {
        if (xpGain < 1)
            return;
        long xp = (long)Xp + xpGain;
        while (xp >= XpToNextLevel && HasNextLevel)
        {
            xp -= XpToNextLevel;
            _level = PetRecord.Get(Type, PowerLevel + 1);
        }
        Xp = (int)Math.Min(xp, XpToNextLevel);
    }

    public bool IsAnyFoodRequestFulfillable(IReadOnlyDictionary<FishRecord, int> fishes) =>
        OpenRequests.Any(request => request.Fish is { } fish && fishes.GetValueOrDefault(fish) >= request.Amount);

    /// <summary>Makes the pet hungry again, for fish that are yet to be chosen.</summary>
    public void ResetFoodRequests()
    {
        IsFoodRequested = false;
        foreach (FoodRequest request in FoodRequests)
            request.IsFulfilled = false;
    }
}
