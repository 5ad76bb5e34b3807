using CorvaneCore.EngineExtensions;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>A container's encounters are resolved in their order, until one stays; then the hero is put out of range of what is left.</summary>
partial class DungeonMain
{
    /// <param name="isCalledAway">Whether another interrupt has taken over, which withdraws the action button.</param>
    async Task ResolveEncounterContainerAsync(ContainerVisit visit, Func<bool> isCalledAway, CancellationToken token)
    {
        EncounterContainer container = visit.Container;
        using (Meanwhile.Set(isBusy => container.OrNull?.Animate(backwards: !isBusy)))
        {
            foreach (IEncounter encounter in container.Encounters.ToList())
            {
                if (!container.Encounters.Contains(encounter))
                    continue;   // a group that has lost a fight without the hero in the meantime
                visit.IsActivated = visit.IsActivated || !encounter.DoesRequireManualActivation()
                    || await WaitForEncounterActivation(container, encounter, isCalledAway, token);
                if (!visit.IsActivated)
                    break;
                if (await ResolveEncounterAsync(encounter, visit, token))
                    visit.Finished.Add(encounter);
                else if (visit.IsCutShort)
                    return;
                else if (!visit.ForceContinue)
                    break;
            }
        }
        await FinishVisitAsync(visit, token);
    }

    async Task FinishVisitAsync(ContainerVisit visit, CancellationToken token)
    {
        foreach ((string message, Colour colour) in visit.Messages)
            _playerController.AnimateStatusText(message, colour, 0);
        RemoveEncountersFromContainer(visit.Container, visit.Finished);
        if (EscapeAfter(visit) is { } mode)
        {
            visit.StopHero();
            await EscapeAsync(visit, mode, token);
        }
        if (!SceneIsQuestLocation && visit.IsActivated)
            _characterData.Analytics.TrackEncounterResult(visit.Container.Object.Name);
        _townHud?.UpdateCounters();
    }

    void RemoveEncountersFromContainer(EncounterContainer container, IEnumerable<IEncounter> encounters)
    {
        container.RemoveEncounters(encounters);
        if (container.Encounters.Count == 0 && _encounterContainers.Remove(container))
            _playerController.VisibilityController.RemoveMapIcon(container);
    }

    /// <summary>What starts by itself would start again at once if the hero stayed in its range.</summary>
    EscapeMode? EscapeAfter(ContainerVisit visit)
    {
        if (visit.Container.Holds<EnemyEncounter>())
            return _playerController.IsInvisible ? null : EscapeMode.Somersault;
        bool wouldStartAgain = visit is { Trigger: TriggerOnEntry.BecauseEncounterType, Container.Encounters.Count: > 0 }
            && visit.Container.IsInAggroRange(_playerController.Position);
        return wouldStartAgain || visit.ForceTeleportEscape ? EscapeMode.Teleport : null;
    }

    async Task EscapeAsync(ContainerVisit visit, EscapeMode mode, CancellationToken token)
    {
        EncounterContainer container = visit.Container;
        Vector3 landing = Landing(visit, EscapeRoute.Wanted(container, _playerController.Object, mode));
        _playerController.IsKinematic = true;
        _cameraController.SetTrackingMode(TrackingMode.Sticky);
        try
        {
            if (mode == EscapeMode.Teleport || container.ForceEscapeDirection)
                _playerController.SetPosition(landing);
            else if (mode == EscapeMode.Somersault)
                await SomersaultAsync(landing, token);
            else
                await StepAsync(landing, facing: container.Position - landing, token);
            if (container.ForceEscapeDirection)
                _playerController.Object.FaceTowards(container.Position);
        }
        finally
        {
            _cameraController.ReturnToSpringyMode();
            _playerController.OrNull?.IsKinematic = false;
        }
    }

    Vector3 Landing(ContainerVisit visit, Vector3 wanted) => EscapeRoute.OnGround(
        _ground.Mesh, visit.Container, wanted, visit.Entry, isTaken: place => IsAtACounter(place) || IsBehind(visit.Container, place));

    /// <summary>
    /// As seen from the town's square, which is the origin. The nooks behind its stalls and its portal have no way out
    /// but through their range: a step back would trap the hero there.
    /// </summary>
    bool IsBehind(EncounterContainer container, Vector3 place)
    {
        const float LeastLeanToTheSquare = 0.3f;
        return !SceneIsQuestLocation && !container.ForceEscapeDirection
            && (container.Holds<ShopCounter>() || container.Holds<QuestEntryEncounter>())
            && Vector2.Dot((place - container.Position).Flat().Unit(), -container.Position.Flat().Unit()) < LeastLeanToTheSquare;
    }

    /// <summary>Stalls stand side by side: a step back from one must not open the next.</summary>
    bool IsAtACounter(Vector3 place) => _encounterContainers.Exists(other => other.Holds<ShopCounter>() && other.IsInAggroRange(place));

    Task SomersaultAsync(Vector3 landing, CancellationToken token)
    {
        _playerController.CoEscape(token).Drop(this);
        return _playerController.Object.MoveToAsync(landing, TimeSpan.FromSeconds(PlayerTweakable.Instance.EscapeAnimationDuration), token);
    }

    Task StepAsync(Vector3 landing, Vector3 facing, CancellationToken token)
    {
        float seconds = PlayerTweakable.Instance.EscapeFastDuration;
        return _playerController.StepAsync(landing, facing, seconds, turnSeconds: seconds / 3, token);
    }
}
