/*
 * Runs the settings popup from its opening to the player's choice. OpenAsync brings the account
 * line, the ways out and the toggles up to date, then hands ChooseAsync to Show, which waits for
 * the first of four presses. Clicking a toggle does not end that wait: Flip stores the setting
 * straight away and refreshes the toggles.
 */
using CorvaneCore.Logging;
using Vantor.App;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Switches;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>Four switches that take effect at once, and in a dungeon the two ways out of the run. What those do is left to the caller.</summary>
public sealed partial class SettingsPopup : Popup
{
    public enum Result { PopupClosed, DungeonEscaped, DungeonAbandoned }

    /// <summary>Null without the platform's services.</summary>
    static string? AccountId => Main.Platform?.Identification.Player.AccountId;

    bool IsCityScene => Game.Scenes.Current.Name == DungeonMain.TownScene;

    /// <summary>An escape is already paid for when this returns.</summary>
    public Task<Result> OpenAsync(CharacterData hero, string levelName, bool isEscapeAllowed, CancellationToken token)
    {
        LogManager.GetLogger<SettingsPopup>().LogTrace($"Settings opened in level '{levelName}'");
        (_userId.IsActive, _userIdLabel.Text) = (!string.IsNullOrEmpty(AccountId), $"User ID: {AccountId}");
        ShowWaysOut(hero, isEscapeAllowed);
        ShowSettings();
        return Show(open => ChooseAsync(hero, open), token);
    }

    async Task<Result> ChooseAsync(CharacterData hero, CancellationToken token)
    {
        // Shade and close button give the same result, so the caller can't tell them apart.
        Result result = await FirstOf(
            token,
            (Backdrop.Shade.NextPress, Result.PopupClosed),
            (_window.Close.NextClick, Result.PopupClosed),
            (_escape.NextClick, Result.DungeonEscaped),
            (_abandon.NextClick, Result.DungeonAbandoned));
        // The escape is charged before the result goes back, so a caller must not charge again.
        // Abandoning changes nothing on the hero here.
        if (result is Result.DungeonEscaped)
            hero.PayForEscape();
        return result;
    }

    void ShowWaysOut(CharacterData hero, bool isEscapeAllowed)
    {
        bool hasToken = hero.DungeonEscapeTokens > 0;
        _waysOut.IsActive = !IsCityScene;
        _escapeTokens.Show(hero);
        _escape.Price = $"{RichText.Sprite("TokenEscapeQuest")}{Numbers.Demand("1", hasToken)}";
        // Both conditions must hold: a hero with 2 tokens can't escape while it is not allowed,
        // nor one with 0 tokens when it is.
        _escape.IsInteractable = hasToken && isEscapeAllowed;
        // Assigned afresh, so the sentence appended below doesn't pile up from one opening to the
        // next.
        _advice.Text = isEscapeAllowed ? Prose.EscapeAdvice.Text : Prose.EscapeAdviceInFight.Text;
        if (hero.CurrentDungeonQuest is DynamicQuestRecord)
            _advice.Text += $"\n{Prose.AbandonCostsQuest.Text}";
    }

    void ShowSettings()
    {
        foreach ((Settings.Setting setting, Toggle toggle) in _toggles)
            toggle.IsOn = Settings.GetSetting(setting);
    }

    void Flip(Settings.Setting setting)
    {
        // Negates the stored value, not what the toggle shows. The settings remain the one source,
        // and ShowSettings copies them back to the toggles.
        Settings.SetSetting(setting, !Settings.GetSetting(setting));
        // The audio has to be told to take over a change to music or sounds; the other settings
        // are only stored.
        if (setting is Settings.Setting.MusicEnabled or Settings.Setting.SoundsEnabled)
            VantorAudio.Instance.UpdateSettings();
        ShowSettings();
    }

    /// <summary>
    /// The notice stands in place of the ID until the next OpenAsync writes the label again.
    /// </summary>
    void CopyUserId() => (Game.State<Display>().TextToCopy, _userIdLabel.Text) = (AccountId, "ID Copied to clipboard!");
}
