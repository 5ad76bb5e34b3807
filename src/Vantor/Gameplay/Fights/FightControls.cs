using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Combat.Replay;
using Vantor.GameData.Tuning;

namespace Vantor.Gameplay.Fights;

/// <summary>The spell book, the pet's button and the retreat during one engagement. A tap is kept until a tick takes it.</summary>
sealed class FightControls : IDisposable
{
    /// <summary>Hammering on a key doesn't fill the screen with the same words.</summary>
    const float ComplaintSeconds = 1;

    readonly Party _party;
    readonly CancellationTokenSource _waits;
    Task _petTap;
    double _quietUntil;

    public FightControls(Party party, CancellationToken token)
    {
        _party = party;
        _waits = CancellationTokenSource.CreateLinkedTokenSource(token);
        party.UI.ShowFightButtons(retreat: true, pet: party.Hero.Pet != null);
        _petTap = party.UI.PetButton.WhenTapAsync(_waits.Token);
        Retreat = new(party.UI, _waits.Token);
    }

    public RetreatCountdown Retreat { get; }

    /// <summary>A fallen hero can't flee.</summary>
    public void Update(bool hasHeroFallen)
    {
        Retreat.Update(isAllowed: !hasHeroFallen);
        _party.UI.SpellBook?.Refresh(_party.Hero.Mana);
    }

    /// <summary>With the hero fallen the tiger would get all orders, and cast from its endless mana. It hears only heals.</summary>
    public TickArguments TakeOrders(bool hasHeroFallen)
    {
        SpellMastery? spell = TakeSpell();
        return hasHeroFallen ? new(IsEscaping: false, spell as HealMastery, null) : new(Retreat.IsRunning, spell, TakePetAction());
    }

    public void Hide()
    {
        _party.UI.ShowFightButtons(retreat: false, pet: false);
        _party.UI.EscapeLabel.IsActive = false;
    }

    public void Dispose()
    {
        _waits.Cancel();
        _waits.Dispose();
    }

    SpellMastery? TakeSpell()
    {
        SpellMastery? spell = _party.UI.SpellBook?.TakePressed();
        if (spell != null && _party.Hero.Mana < SimulationDebugOptions.Instance.ManaCostOf(spell))
            ComplainOfMana();
        return spell;
    }

    void ComplainOfMana()
    {
        if (Time.Elapsed < _quietUntil)
            return;
        _quietUntil = Time.Elapsed + ComplaintSeconds;
        _party.Avatar.AnimateStatusText("Not enough mana", PlayerTweakable.Instance.Effects.ManaColor);
    }

    PetActionArguments? TakePetAction()
    {
        if (!_petTap.IsCompletedSuccessfully || Retreat.IsRunning || _party is not { CanPetAct: true, Pet: { } pet })
            return null;

        _petTap = _party.UI.PetButton.WhenTapAsync(_waits.Token);
        return new(pet.Pet.Action, IsLastUsage: pet.ActionUsagesLeft == 1);
    }
}
