namespace Vantor.Prototypes.Experiments;

/// <summary>Techniques that were tried for the game, and small tools. Each family has a folder.</summary>
public static class ExperimentScenes
{
    public static IReadOnlyList<TestScene> All { get; } =
    [
        new("WFCTest", scene => scene.Create(Test.WFCTest.Template)),
        new("TextureWfcTest", scene => scene.Create(Tiles.TextureWfcTest.Template)),
        new("RoomSeparationTest", scene => scene.Create(Rooms.RoomSeparationTest.Template)),
        new("RoomTest", scene => scene.Create(Rooms.RoomTest_Main.Template)),
        new("GraphTest", scene => scene.Create(Rooms.GraphTest.Template)),
        new("GraphLayoutTest", scene => scene.Create(Layout.GraphLayoutTest.Template)),
        .. Navigation.NavigationScenes.All,
        .. Controls.ControlScenes.All,
        .. SavedLevels.SavedLevelScenes.All,
        .. Backend.BackendScenes.All,
    ];

    /// <summary>Scenes that the others add to themselves, and that show nothing alone.</summary>
    public static IReadOnlyList<TestScene> Added { get; } = [new(Layout.GraphLayoutTemplateScene.Name, Layout.GraphLayoutTemplateScene.Build)];
}
