using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>The place of one spell. It stays empty until the spell is learnt, so that the others never move.</summary>
public sealed class SpellButton : Element
{
    const float Side = 108;

    SpellMastery? _mastery;

    public SpellButton(string name, string icon, Key key)
    {
        Width = Height = Side;
        Button = this.Put(new RoundButton(icon, key, Side) { Name = name, IsActive = false, Corner = { Colour = Theme.ManaText } });
        Button.Pressed += _ => Button.Punch(0.3f, Theme.Darken).Drop();
    }

    public RoundButton Button { get; }

    /// <summary>Null is a spell that the hero doesn't know.</summary>
    public void Initialize(SpellMastery? mastery) =>
        (_mastery, Button.IsActive, Button.Corner.Text) = (mastery, mastery != null, $"{mastery?.ManaCost}");

    public void Refresh(int mana, bool enemyInRange)
    {
        if (_mastery is null)
            return;
        bool hasTarget = enemyInRange || _mastery is HealMastery or InvisibilityMastery;
        Button.IsReady = hasTarget && mana >= SimulationDebugOptions.Instance.ManaCostOf(_mastery);
        Button.Shade.Value = Button.IsReady ? 0 : 1;
    }

    /// <summary>A spell in the shade is reported, too: the caller tells the player why it fails.</summary>
    public async Task<SpellMastery> WhenTapAsync(CancellationToken token)
    {
        await Button.NextPress(token);
        return _mastery!;
    }
}
