using Vantor.App.AvatarSelection;
using Vantor.App.Intro;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;

namespace Vantor.App;

/// <summary>Lives for a moment: it opens the session and sends the player to where he left off.</summary>
public sealed partial class MenuMain : Component
{
    public const string SceneName = "Menu";

    protected override void OnStart()
    {
        CharacterData hero = PlayerState.CharacterData;
        hero.StartNewSession();
        IngameTimer.Init(CountPlayTime);
        Game.Scenes.LoadBehindPicture(hero switch
        {
            { FirstLaunchCompleted: false } => IntroScene.SceneName,
            { IsAvatarSelected: false } => AvatarSelectionMain.SceneName,
            _ => DungeonMain.TownScene,
        }).Drop();
    }

    static void CountPlayTime(float seconds)
    {
        if (PlayerState.IsInitialised)
            PlayerState.CharacterData.TimeSpentInGameMillis += (int)(seconds * 1000);
    }
}
