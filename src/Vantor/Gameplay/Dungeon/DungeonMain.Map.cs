/*
 * Moves the hero and his pets across the level at once, by choice on the map or to claim a quest.
 * A click on the map button must win the pass before the map opens; the place chosen there goes to
 * Teleport, which puts the party down through PlaceParty and then plays the appearance.
 * ClaimAtAsync uses the same Teleport and then resolves the giver's container itself, without
 * waiting for the hero to come into range. Teleport leaves two marks for the rest of the run: a
 * flag while it is under way and the time when it ended.
 */
using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>The map, and the teleport that it and the quest log offer.</summary>
partial class DungeonMain
{
    /// <summary>
    /// Starts infinitely far back, so that any time measured since the last teleport counts as long
    /// past before the first one.
    /// </summary>
    double _lastTeleportTime = double.NegativeInfinity;
    bool _isTeleporting;

    /// <summary>Moves the hero and his pets. Nothing starts at the destination until he has appeared and the delay is over.</summary>
    public async Task Teleport(Vector3 destination, Vector3? facing, float delayAfterAppearing)
    {
        using Meanwhile underWay = Meanwhile.Set(isOn => _isTeleporting = isOn);
        if (SceneIsQuestLocation)
            _characterData.TrackProgress(ProgressEvent.Teleport, true);
        // The party is moved before the appearance plays, so that it shows at the destination.
        PlaceParty(destination, facing);
        await _playerController.CoTeleport(_dungeonCts.Token);
        if (delayAfterAppearing > 0)
            await Frame.Delay(delayAfterAppearing, _dungeonCts.Token);
        // Stamped after the delay, and not at all if the wait is cancelled; the flag above is
        // cleared in both cases.
        _lastTeleportTime = Time.Elapsed;
    }

    async Task WhenMapButtonInterruptAsync(RunPass pass, CancellationToken token)
    {
        // A click that the pass refuses is dropped, and the next one is awaited.
        do
            await _ui.MapButton.NextClick(token);
        while (!pass.TakeOver(Interrupt.Map));

        if (!_characterData.IsTutorialStepCompleted(TutorialInstructionStep.Map))
            PlayerState.SaveAsOne(() => _characterData.MarkTutorialStepSeen(TutorialInstructionStep.Map));
        Stats.MapOpenedCount++;
        // Null means that the map was closed without a destination, and the hero stays where he
        // is.
        if (await ShowMapAsync(token) is { } destination)
            await Teleport(destination, facing: null, delayAfterAppearing: 0);
    }

    async Task<Vector3?> ShowMapAsync(CancellationToken token)
    {
        using Meanwhile stillInvisible = Meanwhile.Set(isOpen => _playerController.IsInvisibilityTimerPaused = isOpen);
        using Meanwhile noNews = Meanwhile.Hide(_ui.News);
        VantorAudio.HandleAudioEvent(VantorAudio.EventMapOpened);
        Vector3? destination = await _ui.Map.OpenAsync(_playerController.VisibilityController, _playerController.Position, _ui.MapButton, token);
        VantorAudio.HandleAudioEvent(VantorAudio.EventMapClosed);
        return destination;
    }

    /// <summary>Brings the hero face to face with a quest giver, and lets them talk.</summary>
    async Task ClaimAtAsync(QuestEncounter giver, CancellationToken token)
    {
        QuestTweakable tuning = QuestTweakable.Instance;
        SceneObject character = giver.NpcCharacterNode ?? giver.Object;
        BottomBar bar = _ui.CityBottomBar!;
        bar.SetHighlightedButtonInstant(BottomBar.Selection.Town);
        // The hero lands on the side that the giver faces and is turned the opposite way, so that
        // they look at each other.
        Vector3 front = character.Position + (character.Forward * tuning.TeleportToClaimNpcQuestTargetDistance);
        using (Meanwhile.Hide(bar.Object))
            await Teleport(front, -character.Forward, tuning.TeleportExtraPostDelayWhenClaimingNpcQuest);
        EncounterContainer container = giver.Object.FindAbove<EncounterContainer>()!;
        // He already stands still, so there is nothing to stop. His position is read after the
        // teleport, which makes the entry the spot before the giver and not where he came from.
        var visit = new ContainerVisit(container, TriggerOnEntry.BecausePlayerAction, stopHero: () => { }, _playerController.Position);
        await ResolveEncounterContainerAsync(visit, isCalledAway: () => false, token);
    }

    void PlaceParty(Vector3 destination, Vector3? facing)
    {
        // The middle of a portal is solid. Left to itself, a walker would look for ground that it could reach from where it came.
        NavigationMesh ground = _ground.Mesh;
        // If the mesh has no near point, the destination is used as it is.
        Vector3 arrival = ground.FindNearest(destination) ?? destination;
        _playerController.SetPosition(arrival);
        Bring(_petController, arrival + PetSpawnRelativePosition);
        // The freed pet takes the mirrored offset, so that the two pets stand on opposite sides of
        // the hero.
        Bring(_savedPetController, arrival - PetSpawnRelativePosition);
        if (facing is { } direction)
            _playerController.Object.FaceTowards(arrival + direction);
        _cameraController.Snap();

        void Bring(PetController? pet, Vector3 place)
        {
            // A pet must be able to walk to the hero, or it might land behind a wall. If no such
            // ground is found it shares his spot; a missing or inactive pet is left alone.
            if (pet is { IsActive: true })
                pet.SetPosition(ground.FindNearest(place, reachableFrom: arrival) ?? arrival);
        }
    }
}
