using Vantor.App.AvatarSelection;
using Vantor.Audio;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Interface.Widgets;

namespace Vantor.App.Intro;

/// <summary>Tells the opening, page by page, and leads on to the choice of the hero.</summary>
public sealed partial class IntroScene : Component
{
    public const string SceneName = "IntroScene";

    /// <summary>Each page is a step of the new player's funnel, and it has no more than these.</summary>
    public const int MostPages = NewPlayerFunnelStep.IntroComplete - NewPlayerFunnelStep.IntroScreen1;

    protected override void OnStart() => Run(TellAsync);

    async Task TellAsync(CancellationToken token)
    {
        CharacterData hero = PlayerState.CharacterData;
        VantorAudio.Instance.SetAudioListener(Object);
        IntroPage[] pages = [.. Object.FindAll<IntroPage>(hiddenToo: true)];
        Array.ForEach(pages, page => page.Object.IsActive = false);
        foreach ((int index, IntroPage page) in pages.Index())
        {
            if (index >= MostPages)
                throw new InvalidOperationException("Invalid intro page (analytics step is missing!!)");
            hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.IntroScreen1 + index);
            await page.PlayAsync(token);
            await UiUtils.WaitForInput(token);
            VantorAudio.HandleAudioEvent(VantorAudio.EventUIButtonClick);
            page.Object.Destroy();
        }
        hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.IntroComplete);
        Game.Scenes.Load(hero.IsAvatarSelected ? DungeonMain.TownScene : AvatarSelectionMain.SceneName).Drop();
    }
}
