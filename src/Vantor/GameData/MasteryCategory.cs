namespace Vantor.GameData;

/// <summary>The pool of points that a mastery is paid from.</summary>
public enum MasteryCategory
{
    Weapon,
    Spell,
    Skill,
}
