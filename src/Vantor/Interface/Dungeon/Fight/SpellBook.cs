using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Fight;

// PENDING(fight hud)
public sealed class SpellBook : Component
{
    readonly List<Button> _buttons = [];
    SpellMastery?[] _spells = [];

    public static readonly Template<SpellBook, Row> Template = new("Spell book", (book, row) =>
    {
        row.Anchor = Anchor.Bottom;
        row.Padding = new(0, 0, 0, 90);   // above the pet button
        book._buttons.AddRange(((string[])["Lightning", "Fireball", "Heal", "Invisibility"]).Select((name, i) => StandIn.Button(name, Key.Digit1 + i)));
        book._buttons.ForEach(row.Children.Add);
    });

    public EncounterContainer? EnemyEncounterInRange { get; set; }

    public void Initialize(int mana, int fireballMasteryLevel, int lightningMasteryLevel, int healMasteryLevel, int invisibilityMasteryLevel)
    {
        _spells =
        [
            lightningMasteryLevel > 0 ? LightningRecord.MasteryFromCSV(lightningMasteryLevel) : null,
            fireballMasteryLevel > 0 ? FireballRecord.MasteryFromCSV(fireballMasteryLevel) : null,
            healMasteryLevel > 0 ? HealRecord.MasteryFromCSV(healMasteryLevel) : null,
            invisibilityMasteryLevel > 0 ? InvisibilityRecord.MasteryFromCSV(invisibilityMasteryLevel) : null,
        ];
        for (int i = 0; i < _spells.Length; i++)
            _buttons[i].IsActive = _spells[i] != null;
    }

    public void Refresh(int mana) { }

    public async Task<SpellMastery> WhenSpellAsync(CancellationToken ct) =>
        _spells[await Frame.WhenAny(ct, [.. _buttons.Select(button => (Func<CancellationToken, Task>)button.NextClick)])]!;
}
