using Vantor.Audio;
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>The place of one spell. It stays empty until the spell is learnt, so that the others never move.</summary>
public sealed class SpellButton : Element
{
    const float Side = 108;

    public SpellButton(string name, string icon, Key key)
    {
        Width = Height = Side;
        Button = this.Put(new RoundButton(icon, key, Side) { Name = name, IsActive = false, Corner = { Colour = Theme.ManaText } });
        Button.Sound = null;
        Button.Pressed += _ => Answer();
    }

    public RoundButton Button { get; }

    public SpellMastery? Mastery { get; private set; }

    /// <summary>Null is a spell that the hero doesn't know.</summary>
    public void Initialize(SpellMastery? mastery) =>
        (Mastery, Button.IsActive, Button.Corner.Text) = (mastery, mastery != null, $"{mastery?.ManaCost}");

    public void Refresh(int mana, bool enemyInRange)
    {
        if (Mastery is null)
            return;
        bool hasTarget = enemyInRange || Mastery is HealMastery or InvisibilityMastery;
        Button.IsReady = hasTarget && mana >= SimulationDebugOptions.Instance.ManaCostOf(Mastery);
        Button.Shade.Value = Button.IsReady ? 0 : 1;
    }

    /// <summary>A spell in the shade is reported, too: the caller tells the player why it fails.</summary>
    public async Task<SpellMastery> WhenTapAsync(CancellationToken token)
    {
        await Button.NextPress(token);
        return Mastery!;
    }

    void Answer()
    {
        VantorAudio.HandleAudioEvent(Button.IsReady ? VantorAudio.EventUIButtonClick : "denied");
        (Button.IsReady ? Button.Punch(0.3f, Theme.Darken) : this.PlayMotion("Shudder")).Drop();
    }
}
