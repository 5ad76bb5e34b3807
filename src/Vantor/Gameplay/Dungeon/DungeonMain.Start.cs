using Vantor.Audio;
using Vantor.Combat;
using Vantor.Combat.Encounter;
using Vantor.Combat.Enemies;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Props;
using Vantor.Gameplay.Sight;
using Vantor.Hero;

namespace Vantor.Gameplay.Dungeon;

/// <summary>How a run begins: enemies, hero, pet and camera come into the level.</summary>
partial class DungeonMain
{
    /// <summary>From the hero, in the world's axes.</summary>
    static readonly Vector3 PetOffset = new(-1, 0, 0);

    void SpawnEnemies()
    {
        foreach (EnemyNode marker in Game.World.FindAll<EnemyNode>().ToList())
            SpawnEnemy(marker.Object, EnemyRecord.GetDefinitionForId(marker.Id), marker.SleepUntilActivation);
        foreach (EnemyGroupNode marker in Game.World.FindAll<EnemyGroupNode>().ToList())
        {
            var group = EnemyRecord.GetEnemiesForGroup(marker.GroupId);
            EnemyRecord match = group.LastOrDefault(enemy => enemy.PowerLevel <= _hero.PowerLevelNumber) ?? group.First();
            SpawnEnemy(marker.Object, match, marker.SleepUntilActivation);
        }
        _enemies.AddRange(Game.World.FindAll<EnemyController>());
    }

    void SpawnEnemy(SceneObject marker, EnemyRecord record, bool sleeps)
    {
        Template figure = record.GetController() ?? throw new InvalidOperationException($"The enemy '{record.Id}' has no figure.");
        EnemyController enemy = marker.Parent!.Create(figure, marker.LocalPosition).Get<EnemyController>()!;
        enemy.Object.LocalRotation = marker.LocalRotation;
        enemy.Configure(record.Id, sleeps, OnEnemyDeath, Quest?.IsRequiredEnemy(record.GroupId) == true);
        marker.DestroyNow();
    }

    void StartRun()
    {
        CombatSpec spec = _hero.GetCombatSpec(isPetAlive: true);
        _hero.AddHealth(spec.MaxHealth - _hero.Health);
        _hero.AddMana(spec.MaxMana - _hero.Mana);
        _camera = Game.World.FindAll<CameraController>().Single();
        SpawnHero();
        PrepareEncounters();
        ConnectLevel();
        SetUpHud(spec);
        if (!SceneIsQuestLocation && _hero.DungeonAttemptCount > 0)
            _hero.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.ReturnedToCity);
        _hero.MarkFirstLaunchComplete();
        _hero.LastHeroPopupPanelIndex = 0;
        PlayerState.SaveState();
    }

    void SpawnHero()
    {
        PlayerController placeholder = Game.World.FindAll<PlayerController>().Single();
        SceneObject start = (_hero.FirstLaunchCompleted ? null : AlternativeStartPosition) ?? placeholder.Object;
        Colour mapFogColour = placeholder.MapFogColor;
        _camera.Position += start.Position - placeholder.Position;
        _avatar = placeholder.Object.Parent!.Create(Prefabs.Instance.PlayerControllers[_hero.Avatar]);
        (_avatar.Position, _avatar.Object.Rotation) = (start.Position, start.Rotation);
        if (placeholder.Object.Find<PointLight>() is { } wanted && _avatar.Object.Find<PointLight>() is { } carried)
            (carried.Colour, carried.Strength) = (wanted.Colour, wanted.Strength);
        placeholder.Object.DestroyNow();

        Tweakable tuning = Tweakable.Instance;
        _avatar.Initialize(tuning.MoveSpeed, tuning.PlayerAcceleration, _characterEffectContainer);
        ArmHero();
        InstantiatePetIfEquipped();
        _camera.SetTarget(_avatar.Object);
        _camera.SetBattleCamSettings(_hero.IsProjectileWeapon ? tuning.Camera.BattleCamSettingsProjectile : tuning.Camera.BattleCamSettingsMelee);
        StartSight(mapFogColour);
        VantorAudio.Instance.SetAudioListener(_avatar.Object);
        _steering = Object.Add<HeroSteering>(steering => steering.Bind(_avatar, _camera.Camera, _ui, OnLevelClicked));
    }

    /// <summary>Nobody carries a weapon in the town.</summary>
    void ArmHero() => _avatar.SetWeapon(SceneIsQuestLocation ? _hero.Weapon : null);

    void InstantiatePetIfEquipped()
    {
        if (_hero.Pet is not { } pet)
            return;
        _pet = _avatar.Object.Parent!.Create(PetController.TemplateFor(pet), _avatar.Object.LocalPosition);
        (_pet.Position, _pet.Object.Rotation) = (_avatar.Position + PetOffset, _avatar.Object.Rotation);
        _pet.Initialize(pet, _avatar.Object, SceneIsQuestLocation ? _ui.PetButton.PlayDangerAnimation : null, SceneIsQuestLocation);
        _pet.SetCharacterEffectContainer(_characterEffectContainer);
    }

    void StartSight(Colour mapFogColour)
    {
        Vector3 sight = _camera.Object.Forward;
        float cameraYaw = float.RadiansToDegrees(sight.Flat().Yaw());
        _avatar.VisibilityController.Init(_encounterContainers, cameraYaw, mapFogColour, IsVisibilityEnabled);
        if (Game.World.Find<VisionRadiusController>() is { } radius)
            _avatar.VisibilityController.SetVisionRadiusController(radius);
    }

    void PrepareEncounters()
    {
        WakeKnownWaypoints();
        UpdateEncounterContainers(allowDisabling: true);
        _initialEnemyCount = GetTargetEnemiesLeft();
        foreach ((EncounterContainer container, EnemyEncounter group) in EncountersOf<EnemyEncounter>())
        {
            group.EncounterRadius = container.AggroRange;
            group.OnEncounterResolvedWithoutPlayer += () => RemoveEncountersFromContainer(container, [group]);
        }
        _lootGenerator = new(_hero, EncountersOf<EnemyEncounter>().Sum(entry => CountMandatoryEnemies(entry.Encounter)));
    }

    void WakeKnownWaypoints()
    {
        foreach ((EncounterContainer container, TeleportWaypointEncounter waypoint) in EncountersOf<TeleportWaypointEncounter>())
        {
            if (waypoint.PersistenceIdentifier is not { } id || !_hero.IsTeleportWaypointUnlocked(id))
                continue;
            waypoint.Setup(active: true);
            RemoveEncountersFromContainer(container, [waypoint]);
        }
    }

    int CountMandatoryEnemies(EnemyEncounter group) =>
        group.Mandatory || Quest?.ShouldKillAllEnemies == true
            ? group.Enemies.Count
            : group.Enemies.Count(enemy => Quest?.IsRequiredEnemy(enemy.Definition.GroupId) == true);

    /// <summary>Hidden things count, too: a requirement may show them later.</summary>
    void ConnectLevel()
    {
        foreach (EnemyController enemy in _enemies)
            enemy.CharacterEffectContainer = _characterEffectContainer;
        foreach (NPC_Mover townsman in Game.World.FindAll<NPC_Mover>(hiddenToo: true))
            townsman.Initialize(_avatar.Object);
        foreach (DynamicObstacle obstacle in Game.World.FindAll<DynamicObstacle>(hiddenToo: true))
            obstacle.OnStateChangeAction = _ui.Map.InvalidateMap;
    }

    /// <summary>A list of its own, so that the caller may remove encounters while he goes through it.</summary>
    List<(EncounterContainer Container, T Encounter)> EncountersOf<T>() where T : IEncounter =>
        [.. _encounterContainers.SelectMany(container => container.Encounters.OfType<T>(), (container, encounter) => (container, encounter))];
}
