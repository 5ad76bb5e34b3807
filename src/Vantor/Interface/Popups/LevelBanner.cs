using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>A caption over the dungeon that leaves after a few seconds, or at the player's first input. It takes neither clicks nor keys.</summary>
public sealed partial class LevelBanner : Component
{
    /// <param name="missionText">The task's counter, such as "0/4"; without one its row is hidden.</param>
    public void SetupStartBanner(QuestRecord record, string? missionIcon, string? missionText)
    {
        SetTitle(record.Info.QuestTitle, QuestTweakable.Instance.GetBannerColorForQuest(record));
        (_mission.Text, _counter.Text, _counter.IsActive) = (record.Info.MissionText, missionText ?? "", !string.IsNullOrEmpty(missionText));
        _counter.Icon.Show(missionIcon);
    }

    /// <summary>All banners stand in one place, so the newest sends the others away.</summary>
    protected override void OnCreate()
    {
        foreach (LevelBanner older in Game.World.FindAll<LevelBanner>().Where(banner => banner != this).ToList())
            older.Object.Destroy();
    }

    protected override void OnStart() => RunAsync(Token).Drop(this);

    void SetTitle(string text, Colour colour) => (_title.Text, _title.Tint, _title.Label.Style) = (text, colour, Style.Banner.At(42));

    /// <summary>
    /// Keys and buttons that are held, as by who walks, must all come up first.
    /// It only overhears: the key that dismisses a banner may be the spell that saves the hero.
    /// </summary>
    Task NextInput(CancellationToken token)
    {
        bool isHeld = Game.Keyboard.IsAnyHeld || Game.Pointer.IsDown;
        return Frame.Until(() =>
        {
            bool isNew = !isHeld && (Game.Keyboard.WasAnyPressed || Game.Pointer.WasPressed);
            isHeld &= Game.Keyboard.IsAnyHeld || Game.Pointer.IsDown;
            return isNew;
        }, token);
    }

    async Task RunAsync(CancellationToken token)
    {
        VantorAudio.HandleAudioEvent("LevelStartBannerAppear");
        _title.Reveal();
        _plate.Reveal(turn: 3);

        await Frame.Delay(UITweakable.Instance.LevelBannerTimeBeforeSkipAllowed, token);
        float seconds = UITweakable.Instance.LevelBannerAutomaticDismissTime;
        await Frame.WhenAny(token, wait => Frame.Delay(seconds, wait, unscaled: true), NextInput);

        VantorAudio.HandleAudioEvent("LevelStartBannerDisappear");
        await ((Element)Object).PlayMotion("LevelStartBannerDisappear", token);
        Object.IsActive = false;
    }
}
