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
    SpellMastery? _firstSpell;
    Task _petTap;
    double _quietUntil;

    public FightControls(Party party, SpellMastery? firstSpell, CancellationToken token)
    {
        (_party, _firstSpell) = (party, firstSpell);
        _waits = CancellationTokenSource.CreateLinkedTokenSource(token);
        party.UI.ShowFightButtons(retreat: true, pet: party.Hero.Pet != null);
        _petTap = party.UI.PetButton.WhenTapAsync(_waits.Token);
        Retreat = new(party.UI, _waits.Token);
    }

    public RetreatCountdown Retreat { get; }

    /// <summary>A fallen hero can't flee.</summary>
    public void Update(bool hasHeroFallen, float spellCooldown)
    {
        Retreat.Update(isAllowed: !hasHeroFallen);
        ShowSpells(spellCooldown);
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
        ShowSpells(cooldown: 0);
    }

    public void Dispose()
    {
        _waits.Cancel();
        _waits.Dispose();
    }

    void ShowSpells(float cooldown)
    {
        _party.UI.SpellBook?.Cooldown = cooldown;
        _party.UI.SpellBook?.Refresh(_party.Hero.Mana);
    }

    SpellMastery? TakeSpell()
    {
        SpellMastery? spell = _firstSpell ?? _party.UI.SpellBook?.TakePressed();
        _firstSpell = null;
        if (spell is null)
            return null;

        if (_party.Hero.Mana < SimulationDebugOptions.Instance.ManaCostOf(spell))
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
