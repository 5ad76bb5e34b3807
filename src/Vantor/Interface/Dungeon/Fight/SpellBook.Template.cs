/*
 * Lines up the four spell buttons and connects their presses to the book. A press is stored in
 * _pressed, where it waits until TakePressed fetches and clears it.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Fight;

partial class SpellBook
{
    public static readonly Template<SpellBook, Row> Template = new("Spell book", (book, row) =>
    {
        row.Spacing = Theme.Gap;
        // Refresh and WhenSpellAsync go through this array, so a button that is missing here would
        // be neither updated nor awaited.
        book._spells = [row.Put(book._lightning), row.Put(book._fireball), row.Put(book._heal), row.Put(book._invisibility)];
        // Only the first press is kept: Lightning and then Heal before the next TakePressed
        // reports Lightning. Mastery is read at the press, because Initialize sets it later.
        foreach (SpellButton spell in book._spells)
            spell.Button.Pressed += _ => book._pressed ??= spell.Mastery;

        // The hint would lie on the banner, and waits until that has gone.
        InstructionTarget.Mark(
            book._heal.Button, InstructionTarget.InstructionTargetId.MasteryCastSpell, InstructionTooltip.TooltipDirection.Down,
            applies: () => book.Game.World.Find<LevelBanner>() is null);
    });

    readonly SpellButton _lightning = new("Lightning", "spell_lightning", Key.Digit1), _fireball = new("Fireball", "spell_fire", Key.Digit2);
    readonly SpellButton _heal = new("Heal", "spell_heal", Key.Digit3), _invisibility = new("Invisibility", "spell_invisibility", Key.Digit4);
    SpellButton[] _spells = [];
}
