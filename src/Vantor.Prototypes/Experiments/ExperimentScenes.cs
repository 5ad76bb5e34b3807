namespace Vantor.Prototypes.Experiments;

/// <summary>Techniques that were tried for the game, and small tools. Each family has a folder, and a line here.</summary>
public static class ExperimentScenes
{
    public static IReadOnlyList<TestScene> All { get; } =
    [
        .. Navigation.NavigationScenes.All,
        .. Controls.ControlScenes.All,
        .. SavedLevels.SavedLevelScenes.All,
        .. Backend.BackendScenes.All,
    ];
}
