using CorvaneCore.Logging;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>When the hero meets a container, and whether it starts by itself or waits for the action button.</summary>
partial class DungeonMain
{
    /// <summary>An exit that the hero has just teleported to doesn't ask him to leave.</summary>
    const float ExitGraceSeconds = 0.2f;

    /// <summary>Ends when an encounter that has stopped the hero is over. What he picks up on his way ends nothing.</summary>
    async Task WhenEncounterInterruptAsync(RunPass pass, CancellationToken token)
    {
        while (true)
        {
            bool isFree = pass.Owner is null && !Game.Time.IsPaused && !_isTeleporting;
            if (isFree && FindEncounter() is (EncounterContainer container, TriggerOnEntry trigger))
            {
                if (container.Holds<QuestEncounter>())
                    _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.QuestNPCEncounterFound);
                var visit = new ContainerVisit(container, trigger, () => pass.TakeOver(Interrupt.Encounter), _playerController.Position);
                await ResolveEncounterContainerAsync(visit, () => !pass.IsOpenTo(Interrupt.Encounter), token);
                if (pass.Owner == Interrupt.Encounter)
                    return;
            }
            await Frame.Next(token);
        }
    }

    (EncounterContainer, TriggerOnEntry)? FindEncounter()
    {
        if (_arrivedAt is { } clicked)
        {
            _arrivedAt = null;
            return (clicked, clicked.Encounters.Any(StartsItsContainer) ? TriggerOnEntry.BecauseEncounterType : TriggerOnEntry.BecausePlayerAction);
        }
        if (_steering.IsSentSomewhere)
            return null;
        if (_search.FindInRange() is not { } container)
        {
            AimSpells();
            return null;
        }
        if (container.Encounters.Count == 0)
            Logger.LogWarning("Empty EncounterContainer - skipped");
        return (container, container.Encounters.Any(StartsItsContainer) ? TriggerOnEntry.BecauseEncounterType : TriggerOnEntry.Disabled);
    }

    /// <summary>Coming to an exit also finds it, which may be the whole task.</summary>
    bool StartsItsContainer(IEncounter encounter)
    {
        if (encounter is not DungeonExitEncounter exit)
            return encounter.StartsOnEntry();
        Stats.DungeonExitFound = true;
        UpdateTaskProgressAndEncounters();
        return exit.IsAvailable && Time.Elapsed >= _lastTeleportTime + ExitGraceSeconds;
    }

    /// <summary>Points the spell book and the enemy strip at the nearest group that a spell can reach.</summary>
    void AimSpells()
    {
        EncounterContainer? nearest = null;
        float least = float.MaxValue;
        float extraRange = Tweakable.Instance.SpellExtraRange;
        Vector3 hero = _playerController.Position;
        foreach (EncounterContainer container in _encounterContainers)
        {
            float distance = Vector3.Distance(hero, container.Position);
            if (distance < least && distance < container.AggroRange + extraRange && container.IsActive && container.Holds<EnemyEncounter>())
                (nearest, least) = (container, distance);
        }
        _ui.SpellBook?.EnemyEncounterInRange = nearest;
        _ui.SpellBook?.Refresh(_characterData.Mana);
        _ui.EnemyInfo?.Refresh(_playerController, Quest, nearest);
    }

    /// <summary>Offers the action button. Returns true when it is pressed, false when the hero walks on or something else needs him.</summary>
    async Task<bool> WaitForEncounterActivation(EncounterContainer container, IEncounter encounter, Func<bool> isCalledAway, CancellationToken token)
    {
        StoryBubble? bubble = (encounter as StoryEncounter)?.Bubble ?? (encounter as QuestEncounter)?.Bubble;
        using Meanwhile offer = Meanwhile.Set(isOffered =>
        {
            bubble.OrNull?.SetBubbleActive(isOffered);
            container.SetOutline(isOffered ? GetInteractionStyle(encounter).ButtonColor : Colour.Clear);
            _ui.OrNull?.ActionButton.IsActive = isOffered;
        });
        bool isPressed = await Frame.WhenAny(
            token, _ui.ActionButton.NextClick, race => TrackEncounterContainerStatusAsync(container, isCalledAway, race)) == 0;
        if (_arrivedAt == container)
            (isPressed, _arrivedAt) = (true, null);
        return isPressed && !isCalledAway();
    }

    /// <summary>Keeps the button's look up to date for as long as the offer stands.</summary>
    async Task TrackEncounterContainerStatusAsync(EncounterContainer container, Func<bool> isCalledAway, CancellationToken token)
    {
        UITweakable.InteractionStyle? shown = null;
        while (container is { IsActive: true, Encounters: [IEncounter first, ..] } && container.IsInAggroRange(_playerController.Position)
            && _arrivedAt is null && !isCalledAway() && !(container.Holds<DungeonExitEncounter>() && _search.FindInRange() != container))
        {
            UITweakable.InteractionStyle style = GetInteractionStyle(first);
            if (style != shown)
                _ui.DisplayActionButton(shown = style);
            await Frame.Next(token);
        }
    }
}
