/*
 * Sets up a headless game with a hero who is past the tutorial and a HUD made from the layout that
 * the derived class passes in, and offers helpers to find, read and press its parts. The
 * constructor runs a frame before and after the HUD is made, so tests start with a HUD that has
 * been through a frame. Disposing the test ends the game.
 */
using Vantor.Hero;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Dungeon.Hud;

/// <summary>A game with a hero and nothing but a HUD.</summary>
public abstract class HudTest : IDisposable
{
    protected HudTest(Template<DungeonUI> layout)
    {
        // City becomes an empty scene, set in a copy of the dictionary so that the shared setup
        // stays as it is.
        Game = Engine.Game.Headless(TestScenes.Setup with
        {
            Scenes = new Dictionary<string, Action<Scene>>(TestScenes.Setup.Scenes) { ["City"] = _ => { } },
        });
        Game.RunFrame();
        Hero.TutorialCompleted = true;
        Hud = Game.Scenes.Current.Create(layout);
        Hud.Background.Pressed = _ => { };   // as the run would listen
        Game.RunFrame();
    }

    protected static CharacterData Hero => PlayerState.CharacterData;

    protected HeadlessGame Game { get; }

    protected DungeonUI Hud { get; }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>All that can be read in a part of the screen.</summary>
    protected static string TextOf(SceneObject part) => string.Join(' ', part.FindAll<Label>().Select(label => label.Text).Where(text => text != ""));

    /// <summary>
    /// Searches hidden elements too, so a test can assert that a part is inactive. A name that
    /// doesn't occur throws, and of several the first is taken.
    /// </summary>
    protected Element Part(string name) => Game.Scenes.Current.FindAll<Element>(hiddenToo: true).First(element => element.Name == name);

    protected bool Shows<T>() where T : class => Game.World.Find<T>() != null;

    protected void Strike(Key key)
    {
        Game.Strike(key);
        // Gives popups time to open or close before the test looks.
        Game.Run(seconds: 0.6f);
    }

    protected void Click(string name)
    {
        Game.Click(name);
        Game.Run(seconds: 0.6f);
    }
}
