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
                while (Game.Time.IsPaused)   // else a fight or a dialog would begin behind the settings
                    await Frame.Next(token);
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
            await _escapeRoute.EscapeAsync(visit, mode, token);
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
}
