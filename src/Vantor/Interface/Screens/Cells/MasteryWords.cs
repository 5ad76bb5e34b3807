using Vantor.GameData;

namespace Vantor.Interface.Screens.Cells;

/// <summary>How the screens name the three kinds of mastery points.</summary>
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
            MasteryCategory.Skill => "MasterySkills",
        });
    }
}
