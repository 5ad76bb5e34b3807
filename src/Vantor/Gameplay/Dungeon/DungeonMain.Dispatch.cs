/*
 * Resolves one encounter of a container and reports whether it is used up. ResolveEncounterAsync
 * first settles what holds for several kinds, namely invisibility, stopping the hero and hiding
 * the settings button, and then picks the method for the encounter's type. True lets the encounter
 * leave the container, false keeps it there for another visit. Side results travel through the
 * ContainerVisit, which collects messages and the flags that steer the rest of the visit. Methods
 * that change items, pets or quests also refresh the task progress or the containers before they
 * return.
 */
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What each kind of encounter needs of the run. Each method returns whether its encounter leaves the container.</summary>
partial class DungeonMain
{
    /// <summary>The quest after which the hero may fish.</summary>
    internal const string FishingQuest = "Quest_Fisherman_010";

    async Task<bool> ResolveEncounterAsync(IEncounter encounter, ContainerVisit visit, CancellationToken token)
    {
        // Comes before the hero is stopped, so an invisible hero walks on past the enemies, and
        // the group stays in its container.
        if (encounter is EnemyEncounter && _playerController.IsInvisible)
        {
            Logger.LogTrace("Player is invisible - skipped");
            return false;
        }
        // Worked out before the encounter is resolved, since resolving may change the items or the
        // hero that the answer rests on.
        bool barsTheWay = BarsTheWay(encounter);
        if (barsTheWay || encounter.ShouldStopMovement())
            visit.StopHero();
        using Meanwhile noSettings = Meanwhile.Hide(barsTheWay || encounter.ShouldHideSettingsButton() ? _ui.SettingsButtonContainer : null);
        return encounter switch
        {
            EnemyEncounter group => await FightAsync(group, visit, token),
            StoryEncounter story =>
                await story.ResolveAsync(_collectedItems, GetTargetEnemiesLeft(), _characterData, token) == StoryEncounter.Result.Positive,
            ResourceEncounter resource => await UseAsync(resource, visit, token),
            ItemEncounter item => await PickUpAsync(item, token),
            GateEncounter gate => await PassAsync(gate, token),
            ShopCounter counter => await ShopAsync(counter, token),
            BasicInteractionEncounter interaction => Interact(interaction),
            DungeonExitEncounter exit => await _endings.OfferExitAsync(exit, visit, token),
            PassageCheck check => await check.ResolveAsync(_characterData, token),
            QuestEncounter giver => await TalkAsync(giver, visit, token),
            QuestEntryEncounter => OpenQuestLog(),
            AltarEncounter altar => await altar.ResolveAsync(_characterData, _playerController, _petController, token),
            TeleportWaypointEncounter waypoint => Wake(waypoint),
            FishingEncounter spot => await FishAsync(spot, visit, token),
            PetEncounter cage => await FreeAsync(cage, token),
            _ => Skip(encounter),
        };
    }

    /// <summary>
    /// A gate without its key or a check that the hero fails stops him, even where the encounter
    /// itself doesn't ask for it. Other kinds rely on their own ShouldStopMovement.
    /// </summary>
    bool BarsTheWay(IEncounter encounter) => encounter switch
    {
        GateEncounter gate => !gate.PlayerHasKey(_collectedItems),
        PassageCheck check => !check.IsPassedBy(_characterData),
        _ => false,
    };

    async Task<bool> UseAsync(ResourceEncounter resource, ContainerVisit visit, CancellationToken token)
    {
        (bool isResolved, EncounterStatusMessage? message) =
            await resource.ResolveAsync(_characterData, _playerController, _petController, _lootGenerator, token);
        visit.Tell(message);
        return isResolved;
    }

    async Task<bool> PickUpAsync(ItemEncounter item, CancellationToken token)
    {
        // The await yields the id of the item, which is then looked up. Nothing is counted if the
        // wait is cancelled.
        DungeonItemRecord found = DungeonItemRecord.GetItem(await item.ResolveAsync(token));
        item.Vanish();
        // A first find starts from 0 and becomes 1; a second of the same id makes it 2.
        _collectedItems[found.Id] = _collectedItems.GetValueOrDefault(found.Id) + 1;
        if (!item.ShouldHidePickupEffect)
            _playerController.AnimateItemReceived(found, false);
        // The count must be raised before these two calls, as the key display reads it here and
        // the task progress may depend on it.
        _ui.UpdateGateKeys(_collectedItems);
        UpdateTaskProgressAndEncounters();
        return true;
    }

    /// <summary>
    /// The map button stays visible but can't be pressed while the gate is being resolved; it comes
    /// back however the method ends.
    /// </summary>
    async Task<bool> PassAsync(GateEncounter gate, CancellationToken token)
    {
        using Meanwhile noMap = Meanwhile.Set(isBusy => _ui.MapButton.IsInteractable = !isBusy);
        return await gate.ResolveAsync(_characterData, _playerController, _cameraController, _collectedItems, token);
    }

    async Task<bool> ShopAsync(ShopCounter counter, CancellationToken token)
    {
        using Meanwhile noMap = Meanwhile.Hide(_ui.MapButton);
        await counter.ResolveAsync(_characterData, token);
        if (counter is PetShopEncounter)
            _townHud?.SetupCanFeedPetsNotification();
        // A counter stays in its container, so the hero can shop there again.
        return false;
    }

    static bool Interact(BasicInteractionEncounter interaction)
    {
        interaction.Resolve();
        return true;
    }

    async Task<bool> TalkAsync(QuestEncounter giver, ContainerVisit visit, CancellationToken token)
    {
        _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.QuestNPCEncountered);
        (QuestEncounter.Result result, EncounterStatusMessage? message) = await giver.ResolveAsync(_characterData, UpdateAfterTrophyGain, token);
        // A talk that was merely observed ends the visit here, before messages, quest spawns or
        // bubbles are touched, and the giver stays.
        visit.IsCutShort = result == QuestEncounter.Result.Observed;
        if (visit.IsCutShort)
            return false;
        visit.Tell(message);
        if (result == QuestEncounter.Result.Finished)
        {
            if (giver.QuestId == FishingQuest)
                visit.Messages.AddRange([new("Bait Shop Unlocked", Colour.White), new("Fishing Unlocked", Colour.White)]);
            // Joined with what is already set, so that a giver who doesn't ask for the escape
            // can't undo an earlier request in the same visit.
            visit.ForceTeleportEscape |= giver.ForceEscapeOnResolution;
        }
        // Spawning is checked before the containers are refreshed, so that the bubbles reflect the
        // quests as they stand after the talk.
        _characterData.CheckQuestSpawn(false, false);
        UpdateEncounterContainers(allowDisabling: false);
        return true;
    }

    /// <summary>The town bar opens the tab in the next pass.</summary>
    bool OpenQuestLog()
    {
        // The town bar may be absent, in which case nothing is highlighted. False keeps the entry,
        // so it works again on the next visit.
        _ui.CityBottomBar?.SetHighlightedButtonInstant(BottomBar.Selection.Quests);
        return false;
    }

    bool Wake(TeleportWaypointEncounter waypoint)
    {
        waypoint.Resolve();
        // A waypoint without an identifier still wakes and leaves its container, but nothing is
        // recorded. A known one isn't unlocked again, which spares a save.
        if (waypoint.PersistenceIdentifier is { } id && !_characterData.IsTeleportWaypointUnlocked(id))
        {
            _characterData.UnlockTeleportWaypoint(id);
            PlayerState.SaveState();
        }
        return true;
    }

    async Task<bool> FishAsync(FishingEncounter spot, ContainerVisit visit, CancellationToken token)
    {
        using Meanwhile noMap = Meanwhile.Hide(_ui.MapButton), noBar = Meanwhile.Hide(_ui.CityBottomBar?.Object);
        // Must come before the wishes are gathered, because the open requests are read from the
        // pets that this brings up to date.
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, _characterData.GetPetFeedingData());
        List<FoodRequest> wishes = [.. PlayerState.Pets.SelectMany(pet => pet.OpenRequests)];
        EncounterContainer container = visit.Container;
        // A spot in front of the container and outside its range: with a range of 3 and an escape
        // distance of 2, it lies 5 units along the container's forward direction. EscapeRoute
        // turns it into the landing for this visit.
        Vector3 bank = container.Position + (container.Object.Forward * (container.AggroRange + PlayerTweakable.Instance.EscapeDistance));
        Vector3 landing = _escapeRoute.Landing(visit, bank);
        await spot.ResolveAsync(
            _characterData, _playerController, _cameraController, PlayerState.Fishes, PlayerState.Baits, wishes, landing, token);
        ArmHero();
        _townHud?.SetupCanFeedPetsNotification();
        return false;
    }

    async Task<bool> FreeAsync(PetEncounter cage, CancellationToken token)
    {
        // Kept in a field because the freed pet is part of the party from now on: it is moved
        // along in a teleport and vanishes with the hero at departure.
        _savedPetController = await cage.ResolveAsync(_characterData, _playerController, token);
        UpdateTaskProgressAndEncounters();
        return true;
    }

    /// <summary>
    /// Returning true removes the unknown encounter, so that it can't hold up the container on
    /// every visit.
    /// </summary>
    static bool Skip(IEncounter encounter)
    {
        Logger.LogError($"Encounter {encounter.GetType()} not implemented");
        return true;
    }
}
