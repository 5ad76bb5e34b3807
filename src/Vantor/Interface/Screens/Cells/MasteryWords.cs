using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.Hero;

namespace Vantor.Interface.Screens.Cells;

/// <summary>How the screens name the three kinds of mastery points, and sum up a spell.</summary>
public static class MasteryWords
{
    extension(MasteryCategory category)
    {
        public string Title => category is MasteryCategory.Weapon ? "Combat" : $"{category}";

        /// <summary>The icon of its points, as rich text.</summary>
        public string PointSprite => RichText.Sprite(category switch
        {
            MasteryCategory.Weapon => "MasteryCombat",
            MasteryCategory.Spell => "MasterySpells",
            _ => "MasterySkills",
        });
    }

    /// <summary>What a spell does and costs at the level of its book, as rich text; null for the other masteries.</summary>
    public static string? GetFigures(this BookRecord book) => book.MasteryType switch
    {
        MasteryType.Fireball when FireballRecord.MasteryFromCSV(book.Level) is var spell =>
            Figures("Attack", Sum(spell.Damage, spell.DotDamage), spell),
        MasteryType.Lightning when LightningRecord.MasteryFromCSV(book.Level) is var spell =>
            Figures("Attack", Sum(spell.Damage, spell.ExtraLightningDamage * spell.ExtraLightningDelays.Count(delay => delay > 0)), spell),
        MasteryType.Heal when HealRecord.MasteryFromCSV(book.Level) is var spell => Figures("Health", $"+{spell.HealAmount}", spell),
        MasteryType.Invisibility when InvisibilityRecord.MasteryFromCSV(book.Level) is var spell => Figures("timer", $"{spell.Duration}s", spell),
        _ => null,
    };

    static string Sum(int atOnce, int later) => later > 0 ? $"{atOnce}+{later}" : $"{atOnce}";

    static string Figures(string sprite, string effect, SpellMastery spell) =>
        $"{RichText.Sprite(sprite)} {effect}   {RichText.Sprite("Mana")} {spell.ManaCost}";
}
