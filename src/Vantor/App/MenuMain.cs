using Vantor.App.AvatarSelection;
using Vantor.App.Intro;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Saving;
using Vantor.Interface.Popups;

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
        Run(token => SendOnAsync(hero, token));
    }

    async Task SendOnAsync(CharacterData hero, CancellationToken token)
    {
        // The town tells of trouble with the save, but who has lost his hero must hear of it before he sees the intro again.
        if (!hero.FirstLaunchCompleted && PlayerState.TakeTrouble().GetText() is { } trouble)
            await NoticePopup.Template.ShowAsync(notice => notice.OpenAsync("Your Save", trouble, token));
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
