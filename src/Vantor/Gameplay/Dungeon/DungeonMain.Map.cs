using Vantor.Audio;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The map, and the teleport that it and the quest log offer.</summary>
partial class DungeonMain
{
    double _lastTeleportTime = double.NegativeInfinity;

    async Task WhenMapButtonInterruptAsync(RunPass pass, CancellationToken token)
    {
        do
            await _ui.MapButton.NextClick(token);
        while (!pass.TakeOver(Interrupt.Map));

        if (!_characterData.IsTutorialStepCompleted(TutorialInstructionStep.Map))
            PlayerState.SaveAsOne(() => _characterData.MarkTutorialStepSeen(TutorialInstructionStep.Map));
        Stats.MapOpenedCount++;
        if (await ShowMapAsync(token) is { } destination)
            await TeleportAsync(destination, facing: null, token);
    }

    async Task<Vector3?> ShowMapAsync(CancellationToken token)
    {
        using Meanwhile stillInvisible = Meanwhile.Set(isOpen => _playerController.IsInvisibilityTimerPaused = isOpen);
        VantorAudio.HandleAudioEvent(VantorAudio.EventMapOpened);
        Vector3? destination = await _ui.Map.OpenAsync(_playerController.VisibilityController, _playerController.Position, _ui.MapButton, token);
        VantorAudio.HandleAudioEvent(VantorAudio.EventMapClosed);
        return destination;
    }

    /// <summary>Only the owner of a pass teleports, so nothing at the destination starts before the hero has appeared.</summary>
    async Task TeleportAsync(Vector3 destination, Vector3? facing, CancellationToken token)
    {
        if (SceneIsQuestLocation)
            _characterData.TrackProgress(ProgressEvent.Teleport, true);

        // The middle of a portal is solid. Left to itself, a walker would look for ground that it could reach from where it came.
        NavigationMesh ground = _ground.Mesh;
        Vector3 arrival = ground.FindNearest(destination) ?? destination;
        _playerController.SetPosition(arrival);
        Bring(_petController, arrival + PetSpawnRelativePosition);
        Bring(_savedPetController, arrival - PetSpawnRelativePosition);
        if (facing is { } direction)
            _playerController.Object.FaceTowards(arrival + direction);
        _cameraController.Snap();
        await _playerController.CoTeleport(token);
        _lastTeleportTime = Time.Elapsed;

        void Bring(PetController? pet, Vector3 place)
        {
            if (pet is { IsActive: true })
                pet.SetPosition(ground.FindNearest(place, reachableFrom: arrival) ?? arrival);
        }
    }
}
