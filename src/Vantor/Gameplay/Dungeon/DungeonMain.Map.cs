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

        _hero.MarkTutorialStepSeen(TutorialInstructionStep.Map);
        Stats.MapOpenedCount++;
        if (await ShowMapAsync(token) is { } destination)
            await TeleportAsync(destination, facing: null, token);
    }

    async Task<Vector3?> ShowMapAsync(CancellationToken token)
    {
        using Meanwhile stillInvisible = Meanwhile.Set(isOpen => _avatar.IsInvisibilityTimerPaused = isOpen);
        VantorAudio.HandleAudioEvent(VantorAudio.EventMapOpened);
        Vector3? destination = await _ui.Map.OpenAsync(_avatar.VisibilityController, _avatar.Position, _ui.MapButton, token);
        VantorAudio.HandleAudioEvent(VantorAudio.EventMapClosed);
        return destination;
    }

    /// <summary>Only the owner of a pass teleports, so nothing at the destination starts before the hero has appeared.</summary>
    async Task TeleportAsync(Vector3 destination, Vector3? facing, CancellationToken token)
    {
        if (SceneIsQuestLocation)
            _hero.TrackProgress(ProgressEvent.Teleport, true);

        // The middle of a portal is solid. Left to itself, a walker would look for ground that it could reach from where it came.
        NavigationMesh ground = _avatar.Object.FindAbove<Ground>()!.Mesh;
        Vector3 arrival = ground.FindNearest(destination) ?? destination;
        _avatar.SetPosition(arrival);
        Bring(_pet, arrival + PetOffset);
        Bring(_freedPet, arrival - PetOffset);
        if (facing is { } direction)
            _avatar.Object.FaceTowards(arrival + direction);
        _camera.Snap();
        await _avatar.CoTeleport(token);
        _lastTeleportTime = Time.Elapsed;

        void Bring(PetController? pet, Vector3 place)
        {
            if (pet is { IsActive: true })
                pet.SetPosition(ground.FindNearest(place, reachableFrom: arrival) ?? arrival);
        }
    }
}
