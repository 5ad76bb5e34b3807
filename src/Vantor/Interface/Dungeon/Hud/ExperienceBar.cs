namespace Vantor.Interface.Dungeon.Hud;

// PENDING(hud)
public sealed class ExperienceBar : Component
{
    public static void UpdateXpAndLevelInstant() { }

    public static Task UpdateXpAndLevelAsync(CancellationToken ct) => Task.CompletedTask;
}
