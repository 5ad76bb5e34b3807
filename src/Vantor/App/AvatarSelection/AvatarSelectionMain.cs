/*
 * Runs the choice of the hero from the first view to the change of scene. Three indices hold the
 * choice, and AvatarIndex packs them into the one number that picks the model and goes into the
 * character data. Each press changes an index, refreshes the view and lets the new hero cheer,
 * while ChooseAsync waits for the confirm button. After that it records the funnel step, saves,
 * and loads the town.
 */
using CorvaneCore.Logging;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Models;
using Vantor.Hero;

namespace Vantor.App.AvatarSelection;

/// <summary>The player puts his hero together from a body, clothes and a skin tone. The choice is saved only when he confirms it.</summary>
public sealed partial class AvatarSelectionMain : Component
{
    public const string SceneName = "AvatarSelection";

    static readonly ILogger Logger = LogManager.GetLogger<AvatarSelectionMain>();

    int _bodyIndex, _clothesIndex, _skinToneIndex;

    /// <summary>
    /// Each part is 0 or 1 and has its own weight, so the eight combinations give 0 to 7 without a
    /// clash. Body 1, clothes 0 and skin 1 give 1 + 2 + 0 = 3.
    /// </summary>
    int AvatarIndex => _skinToneIndex + (2 * _bodyIndex) + (4 * _clothesIndex);

    protected override void OnStart() => Run(ChooseAsync);

    static void Mark(AvatarOption[] options, int chosen)
    {
        foreach ((int index, AvatarOption option) in options.Index())
            option.Mark(index == chosen);
    }

    async Task ChooseAsync(CancellationToken token)
    {
        Listen(_bodies, index => _bodyIndex = index);
        Listen(_clothes, index => _clothesIndex = index);
        Listen(_skinTones, index => _skinToneIndex = index);
        // Shows and records combination 0 at once, so a player who confirms without choosing still
        // has an avatar.
        UpdateView();
        await _confirmButton.NextClick(token);
        Array.ForEach([.. _bodies, .. _clothes, .. _skinTones], option => option.Pressed = null);   // the scene stays for a few more frames
        PlayerState.CharacterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.AvatarSelected, $"{AvatarIndex}");
        PlayerState.SaveState();
        Game.Scenes.LoadBehindPicture(DungeonMain.TownScene).Drop();
    }

    void Listen(AvatarOption[] options, Action<int> choose)
    {
        foreach ((int index, AvatarOption option) in options.Index())
        {
            option.Pressed += _ =>
            {
                // The index must change first, because UpdateView and Cheer both work out
                // AvatarIndex afresh.
                choose(index);
                UpdateView();
                Cheer(_playerCharacters[AvatarIndex]);
            };
        }
    }

    void UpdateView()
    {
        Mark(_bodies, _bodyIndex);
        Mark(_skinTones, _skinToneIndex);
        Mark(_clothes, _clothesIndex);
        foreach ((int index, Model character) in _playerCharacters.Index())
            character.IsActive = index == AvatarIndex;
        // Changes the character data in memory at every choice; SaveState follows only after the
        // confirmation.
        PlayerState.CharacterData.SelectAvatar(AvatarIndex);
        Logger.LogTrace($"Avatar index: {AvatarIndex}");
    }

    void Cheer(Model character)
    {
        character.Animator.Trigger("Cheer");
        character.Flash(Colour.White.WithAlpha(0.6f));
        _glitter.Burst(24);
    }
}
