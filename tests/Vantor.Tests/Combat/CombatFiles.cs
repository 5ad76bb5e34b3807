namespace Vantor.Tests.Combat;

/// <summary>Finds the fixtures that lie beside these tests.</summary>
static class CombatFiles
{
    public static string Locate(string name) => Path.Combine(Game.Current.Assets.Folder, "..", "tests", "Vantor.Tests", "Combat", name);
}
