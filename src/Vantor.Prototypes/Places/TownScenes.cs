/*
 * Lists test scenes of the town, the hero's choice and the intro, each built when its delegate
 * runs. Most go through Visit, which advances a sample hero's story, builds the town and then
 * shifts player and camera to a spot. The others build on that result, by a key press or a camera
 * pulled back, or open a popup or a page without it.
 */
using Vantor.App.AvatarSelection;
using Vantor.App.Intro;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Town;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;
using Vantor.Hero.Saving;
using Vantor.Interface.Popups;

namespace Vantor.Prototypes.Places;

/// <summary>The town at several points of its story and from several places, and the pages of the intro.</summary>
public static class TownScenes
{
    public static IReadOnlyList<TestScene> All { get; } =
    [
        new("town-new-hero", TownScene.Build),
        new("town-veteran", scene => Visit(scene, upTo: "Quest_Sorenza_040")),
        new("town-wedding", scene => Visit(scene, upTo: "Quest_Nettie_050", new() { X = 8.4f, Y = -0.6f })),
        new("town-jetty", scene => Visit(scene, upTo: "Quest_Pell_010", new() { X = -8.6f, Y = -6.4f })),
        new("town-fishing", scene => Visit(scene, upTo: "Quest_Pell_010", new() { X = -10.2f, Y = -9.2f })),
        new("town-edge", scene => Visit(scene, upTo: "Quest_Pell_030", new() { X = 15.8f, Y = -2.8f })),
        new("town-giver", scene => Visit(scene, upTo: "Quest_Sorenza_020", new() { X = 4.6f, Y = 2.8f })),
        .. Enum.GetValues<ShopKind>().Select(kind => new TestScene($"town-shop-{kind}", scene => VisitShop(scene, kind))),
        new("town-above", LookFromAbove),
        new("town-map", OpenMap),
        new("town-save-trouble", ShowSaveTrouble),
        new("hero-choice", AvatarSelectionMain.Build),
        .. Enumerable.Range(1, IntroScene.MostPages).Select(page => new TestScene($"intro-{page}", scene => OpenIntroAt(scene, page))),
    ];

    /// <summary>Counts all quests of the town before this one as handed in.</summary>
    public static void AdvanceStory(CharacterData hero, string upTo) =>
        hero.CompletedQuests.AddRange(TownQuest.Chain.Select(link => link.Quest).TakeWhile(quest => quest != upTo));

    /// <summary>
    /// The town must stand before the key is tapped, since the map is opened the way a player would
    /// do it.
    /// </summary>
    static void OpenMap(Scene scene)
    {
        Visit(scene, "Quest_Fisherman_010");
        scene.TapInTurn(Key.M);
    }

    /// <summary>
    /// The quest named by upTo stays open, and those before it in the chain count as done. A name
    /// that is not in the chain would complete them all.
    /// </summary>
    static void Visit(Scene scene, string upTo, Spot? standing = null, float metresAhead = 0)
    {
        AdvanceStory((SampleHero.Veteran with { Trophies = 320 }).Create(), upTo);
        TownScene.Build(scene);
        standing ??= TownPlan.Instance.Start;
        // The distance ahead is turned with the spot, so 1.6 leads out to where the stall faces.
        // With no spot given and nothing ahead, the way is zero.
        Vector3 way = standing.Position + Vector3.Transform(new(0, 0, metresAhead), standing.Rotation) - TownPlan.Instance.Start.Position;
        // Player and camera move by the same offset, which keeps the view on him as it was at the
        // start.
        scene.Find<PlayerController>()!.Position += way;
        scene.Find<CameraController>()!.Position += way;
    }

    /// <summary>So close to the counter that the shop opens.</summary>
    static void VisitShop(Scene scene, ShopKind kind) =>
        Visit(scene, upTo: "Quest_Sorenza_040", TownPlan.Instance.Shops.Single(stall => stall.Kind == kind), metresAhead: 1.6f);

    static void LookFromAbove(Scene scene)
    {
        Visit(scene, upTo: "Quest_Pell_040");
        CameraController camera = scene.Find<CameraController>()!;
        // Backs away along its own line of sight, so the view keeps its angle and its middle.
        camera.Position -= camera.Object.Forward * 22;
    }

    static void ShowSaveTrouble(Scene scene)
    {
        TownScene.Build(scene);
        // Not awaited: the popup stays open while the scene goes on, and the scene's token ends
        // it.
        scene.Create(NoticePopup.Template).OpenAsync("Your Save", SaveTrouble.BackupLoaded.GetText()!, scene.Token).Drop();
    }

    static void OpenIntroAt(Scene scene, int page)
    {
        // Removes the pages before the wanted one: page 3 destroys two, page 1 none. The list is
        // copied first, because destroying pages changes the tree being searched.
        foreach (IntroPage earlier in scene.Create(IntroScene.Template).Object.FindAll<IntroPage>().Take(page - 1).ToList())
            earlier.Object.DestroyNow();
    }
}
