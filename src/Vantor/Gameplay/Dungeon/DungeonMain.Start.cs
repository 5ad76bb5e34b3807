/*
 * Replaces the level's markers with real enemies and its placeholder with the chosen hero, then
 * builds what the run loop relies on. SpawnEnemies comes first, since the enemy list feeds the
 * quest's count and the loot generator. StartRun then fills health and mana, spawns the hero with
 * pet, sight and steering, and creates the helpers that need him. Only after that are the
 * encounters prepared and the level and HUD connected. Much of this passes through shared fields,
 * so the order of the calls matters.
 */
using Vantor.Audio;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Gameplay.Props;
using Vantor.Gameplay.Sight;
using Vantor.Hero;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>How a run begins: enemies, hero, pet and camera come into the level.</summary>
partial class DungeonMain
{
    /// <summary>From the hero, in the world's axes.</summary>
    static readonly Vector3 PetSpawnRelativePosition = new(-1, 0, 0);

    void SpawnEnemies()
    {
        // Copied to a list first, because SpawnEnemy destroys the marker while the loop is still
        // running.
        foreach (EnemyNode marker in Game.World.FindAll<EnemyNode>().ToList())
            SpawnEnemy(marker.Object, EnemyRecord.GetDefinitionForId(marker.Id), marker.SleepUntilActivation);
        foreach (EnemyGroupNode marker in Game.World.FindAll<EnemyGroupNode>().ToList())
        {
            var group = EnemyRecord.GetEnemiesForGroup(marker.GroupId);
            // Takes the last entry that isn't above the hero's level. With levels 1, 5 and 10 in
            // that order, a hero of level 7 meets the 5, and a hero of level 0 falls back to the
            // first. An empty group throws.
            EnemyRecord match = group.LastOrDefault(enemy => enemy.PowerLevel <= _characterData.PowerLevelNumber) ?? group.First();
            SpawnEnemy(marker.Object, match, marker.SleepUntilActivation);
        }
        // Searched after both loops, so the list holds the enemies just created as well as those
        // that stood in the level already.
        _enemies.AddRange(Game.World.FindAll<EnemyController>());
    }

    void SpawnEnemy(SceneObject marker, EnemyRecord record, bool sleeps)
    {
        // Checked before anything is created, so a record without a figure leaves its marker in
        // place and names the enemy in the error.
        Template figure = record.GetController() ?? throw new InvalidOperationException($"The enemy '{record.Id}' has no figure.");
        // The enemy becomes a sibling of the marker, not its child, and so outlives the marker's
        // destruction below.
        EnemyController enemy = marker.Parent!.Create(figure, marker.LocalPosition).Get<EnemyController>()!;
        enemy.Object.LocalRotation = marker.LocalRotation;
        enemy.Configure(record.Id, sleeps, OnEnemyDeath, Quest?.IsRequiredEnemy(record.GroupId) == true);
        marker.DestroyNow();
    }

    void StartRun()
    {
        CombatSpec spec = _characterData.GetCombatSpec(isPetAlive: true);
        // Adds just the difference: with 40 of 100 health, 60 are added.
        _characterData.AddHealth(spec.MaxHealth - _characterData.Health);
        _characterData.AddMana(spec.MaxMana - _characterData.Mana);
        _cameraController = Game.World.FindAll<CameraController>().Single();
        SpawnHero();
        // The ground is looked up from the hero, so he must be spawned first, and the search and
        // the escape route below need both.
        _ground = _playerController.Object.FindAbove<Ground>()!;
        _search = new(_encounterContainers, _playerController, _characterData, new Ways(_ground));
        _escapeRoute = new(_playerController, _cameraController, _ground, _encounterContainers, isInTown: !SceneIsQuestLocation);
        // The pets are passed as a function, because either field may change during the run and an
        // ending must see the current ones.
        _endings = new(this, _dungeonCts, _ui, _characterData, _playerController, pets: () => [_petController, _savedPetController]);
        _townBar = _townHud is null ? null : new(_ui, _townHud, _characterData, _playerController)
        {
            OnHeroClosed = ReplaceChangedPet,
            OnTrophyGain = UpdateAfterTrophyGain,
            ClaimAtAsync = ClaimAtAsync,
        };
        PrepareEncounters();
        ConnectLevel();
        SetUpHud(spec);
        if (!SceneIsQuestLocation && _characterData.DungeonAttemptCount > 0)
            _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.ReturnedToCity);
        // Must come after SpawnHero, which reads this flag to choose the starting place.
        _characterData.MarkFirstLaunchComplete();
        _characterData.LastHeroPopupPanelIndex = 0;
        // Saved last, so that the marks and refilled values set above are included.
        PlayerState.SaveState();
    }

    void SpawnHero()
    {
        PlayerController placeholder = Game.World.FindAll<PlayerController>().Single();
        // The alternative place counts only on the first launch, and only if one is set. Otherwise
        // the hero starts where the placeholder stands.
        SceneObject start = (_characterData.FirstLaunchCompleted ? null : AlternativeStartPosition) ?? placeholder.Object;
        Colour mapFogColour = placeholder.MapFogColor;
        // Moves the camera by the same offset as the hero, which keeps the framing of the level.
        // With the placeholder at (0, 0, 0), the start at (5, 0, 2) and the camera at (0, 10, -8),
        // the camera goes to (5, 10, -6).
        _cameraController.Position += start.Position - placeholder.Position;
        _playerController = placeholder.Object.Parent!.Create(Prefabs.Instance.PlayerControllers[_characterData.Avatar]);
        (_playerController.Position, _playerController.Object.Rotation) = (start.Position, start.Rotation);
        if (placeholder.Object.Find<PointLight>() is { } wanted && _playerController.Object.Find<PointLight>() is { } carried)
            (carried.Colour, carried.Strength) = (wanted.Colour, wanted.Strength);
        // Destroyed only now, since its parent, position, fog colour and light were all needed
        // above.
        placeholder.Object.DestroyNow();

        Tweakable tuning = Tweakable.Instance;
        _playerController.Initialize(tuning.MoveSpeed, tuning.PlayerAcceleration, _characterEffectContainer);
        ArmHero();
        InstantiatePetIfEquipped();
        _cameraController.SetTarget(_playerController.Object);
        _cameraController.SetBattleCamSettings(
            _characterData.IsProjectileWeapon ? tuning.Camera.BattleCamSettingsProjectile : tuning.Camera.BattleCamSettingsMelee);
        StartSight(mapFogColour);
        VantorAudio.Instance.SetAudioListener(_playerController.Object);
        _steering = Object.Add<HeroSteering>(steering => steering.Bind(_playerController, _cameraController.Camera, _ui, OrderAt));
        _ui.Background.FindBehind = FindClicked;
    }

    /// <summary>Nobody carries a weapon in the town.</summary>
    void ArmHero() => _playerController.SetWeapon(SceneIsQuestLocation ? _characterData.Weapon : null);

    void InstantiatePetIfEquipped()
    {
        if (_characterData.Pet is not { } pet)
            return;
        _petController = _playerController.Object.Parent!.Create(PetController.TemplateFor(pet), _playerController.Object.LocalPosition);
        // Replaces the position given at creation. The offset ignores the way the hero faces: with
        // him at (4, 0, 0), the pet stands at (3, 0, 0).
        _petController.Position = _playerController.Position + PetSpawnRelativePosition;
        _petController.Object.Rotation = _playerController.Object.Rotation;
        Action<bool>? onLowHealth = SceneIsQuestLocation ? _ui.PetButton.PlayDangerAnimation : null;
        _petController.Initialize(pet, _playerController.Object, onLowHealth, shouldShowHealthBar: SceneIsQuestLocation);
        _petController.SetCharacterEffectContainer(_characterEffectContainer);
    }

    void ReplaceChangedPet()
    {
        // Compares by reference, so two nulls count as unchanged, while another pet object is a
        // change even if its values are equal.
        if (IsDestroyed || ReferenceEquals(_characterData.Pet, _petController.OrNull?.Pet))
            return;
        _petController.OrNull?.Object.Destroy();
        // Cleared here because InstantiatePetIfEquipped leaves the field alone when no pet is
        // equipped.
        _petController = null;
        InstantiatePetIfEquipped();
    }

    void StartSight(Colour mapFogColour)
    {
        Vector3 sight = _cameraController.Object.Forward;
        // The height is dropped from the camera's view direction and the remaining angle turned
        // from radians into degrees, so a quarter turn is passed on as 90.
        float cameraYaw = float.RadiansToDegrees(sight.Flat().Yaw());
        _playerController.VisibilityController.Init(_encounterContainers, cameraYaw, mapFogColour, IsVisibilityEnabled);
        if (Game.World.Find<VisionRadiusController>() is { } radius)
            _playerController.VisibilityController.SetVisionRadiusController(radius);
    }

    void PrepareEncounters()
    {
        // Runs before the containers are updated, so that waypoints already unlocked are gone from
        // them by then.
        WakeKnownWaypoints();
        UpdateEncounterContainers(allowDisabling: true);
        // Taken once, before anyone can die, because progress is later measured against it.
        _initialEnemyCount = GetTargetEnemiesLeft();
        foreach ((EncounterContainer container, EnemyEncounter group) in EncountersOf<EnemyEncounter>())
        {
            group.EncounterRadius = container.AggroRange;
            // Each group captures its own container, so a fight that ends without the hero removes
            // just that group. The loop that resolves a container checks for such removals.
            group.OnEncounterResolvedWithoutPlayer += () => RemoveEncountersFromContainer(container, [group]);
        }
        _lootGenerator = new(_characterData, EncountersOf<EnemyEncounter>().Sum(entry => CountMandatoryEnemies(entry.Encounter)));
    }

    void WakeKnownWaypoints()
    {
        foreach ((EncounterContainer container, TeleportWaypointEncounter waypoint) in EncountersOf<TeleportWaypointEncounter>())
        {
            // A waypoint without an identifier can't be looked up among the unlocked ones, so it
            // stays an ordinary encounter.
            if (waypoint.PersistenceIdentifier is not { } id || !_characterData.IsTeleportWaypointUnlocked(id))
                continue;
            waypoint.Setup(active: true);
            RemoveEncountersFromContainer(container, [waypoint]);
        }
    }

    /// <summary>
    /// In a group of three with one enemy the quest requires, this gives 3 if the group is
    /// mandatory or the quest wants all killed, and otherwise 1. Without a quest, an optional group
    /// gives 0.
    /// </summary>
    int CountMandatoryEnemies(EnemyEncounter group) =>
        group.Mandatory || Quest?.ShouldKillAllEnemies == true
            ? group.Enemies.Count
            : group.Enemies.Count(enemy => Quest?.IsRequiredEnemy(enemy.Definition.GroupId) == true);

    /// <summary>Hidden things count, too: a requirement may show them later.</summary>
    void ConnectLevel()
    {
        foreach (EnemyController enemy in _enemies)
            enemy.SetCharacterEffectContainer(_characterEffectContainer);
        foreach (NPC_Mover townsman in Game.World.FindAll<NPC_Mover>(hiddenToo: true))
            townsman.Initialize(_playerController.Object);
        foreach (DynamicObstacle obstacle in Game.World.FindAll<DynamicObstacle>(hiddenToo: true))
            obstacle.OnStateChangeAction = _ui.Map.InvalidateMap;
    }

    /// <summary>A list of its own, so that the caller may remove encounters while he goes through it.</summary>
    List<(EncounterContainer Container, T Encounter)> EncountersOf<T>() where T : IEncounter =>
        [.. _encounterContainers.SelectMany(container => container.Encounters.OfType<T>(), (container, encounter) => (container, encounter))];
}
