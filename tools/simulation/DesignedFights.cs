namespace Simulation;

/// <summary>What every enemy costs a hero in plain gear. The game's tests hold the real fights against this file.</summary>
static class DesignedFights
{
    static readonly int[] HeroLevels = [1, 10, 20, 30];

    public static void Write()
    {
        var lines =
            from look in Content.Enemies.GroupBy(enemy => enemy.VisualAssetName)
            from level in HeroLevels
            let enemy = look.Last(enemy => enemy.PowerLevel <= level)
            from count in new[] { 1, enemy.CountPerEncounterMax }.Distinct()
            let outcome = Duels.WithEachWeapon(level, enemy, count)
            select $"{enemy.Id},{count},{level},{outcome.Seconds:0.0},{100 * outcome.HealthLost:0.0}";
        string path = Path.Combine(Content.Folder, "..", "tests", "Vantor.Tests", "Combat", "DesignedFights.csv");
        File.WriteAllText(path, string.Join('\n', ["Enemy,Count,HeroLevel,Seconds,HealthLostPercent", .. lines, ""]));
    }
}
