namespace Vantor.LevelGenerator.Contents;

/// <summary>The kinds of help, by the names that altars give them.</summary>
public static class Blessings
{
    public const string Health = "Health", Mana = "Mana", Damage = "Damage", AttackSpeed = "AttackSpeed";
}
