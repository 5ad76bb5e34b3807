using CorvaneCore.Logging;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;
using Vantor.Hero.Loot;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Dungeon;

/// <summary>
/// Runs a dungeon, or the town: it brings the hero into the level, lets him walk, and resolves what he meets.
/// Add it last, when the level stands with its <see cref="Ground"/>, one placeholder <see cref="PlayerController"/>
/// and a <see cref="CameraController"/>.
/// </summary>
public sealed partial class DungeonMain : Component
{
    /// <summary>The scene that every run ends in.</summary>
    public const string TownScene = "City";

    static readonly ILogger Logger = LogManager.GetLogger<DungeonMain>();

    readonly List<EncounterContainer> _encounterContainers = [];
    readonly List<EncounterRequirement> _encounterRequirements = [];
    readonly List<ProximityTrigger> _proximityTriggers = [];
    readonly List<EnemyController> _enemies = [];

    /// <summary>The keys and quest items that were picked up in this run, counted by their ids.</summary>
    readonly Dictionary<string, int> _collectedItems = [];

    CharacterData _characterData = null!;
    DungeonUI _ui = null!;
    CharacterEffectContainer _characterEffectContainer = null!;
    PlayerController _playerController = null!;
    CameraController _cameraController = null!;
    HeroSteering _steering = null!;
    RunEndings _endings = null!;
    Ground _ground = null!;
    ContainerSearch _search = null!;
    EscapeRoute _escapeRoute = null!;
    LootGenerator _lootGenerator = null!;
    PetController? _petController;
    PetController? _savedPetController;

    // Both are null in a dungeon.
    TownHud? _townHud;
    TownBar? _townBar;

    /// <summary>Ends every task of the run. An ending cancels it before it settles the loot, and goes on under this component's own token.</summary>
    CancellationTokenSource _dungeonCts = null!;

    /// <summary>True in a dungeon, false in the town.</summary>
    public bool SceneIsQuestLocation { get; set; } = true;

    /// <summary>Whether there is fog of war.</summary>
    public bool IsVisibilityEnabled { get; set; } = true;

    public string BackgroundMusic { get; set; } = VantorAudio.MusicForest;

    /// <summary>Where the hero stands on the very first launch.</summary>
    public SceneObject? AlternativeStartPosition { get; set; }

    DungeonAttemptStats Stats => _characterData.CurrentDungeonStats;

    QuestRecord? Quest => _characterData.CurrentDungeonQuest;

    public void DebugDefog() => _playerController.VisibilityController.DebugDefog();

    public void DebugFreeTeleport() => _playerController.VisibilityController.DebugFreeTeleport();

    protected override void OnCreate()
    {
        Game.Assets.Parse("VantorLogConfig.json", LogManager.ConfigureFromJson);
        _dungeonCts = CancellationTokenSource.CreateLinkedTokenSource(Token);
        _characterData = PlayerState.CharacterData;
        _ui = Object.Create(SceneIsQuestLocation ? Prefabs.Instance.HUDDungeon : Prefabs.Instance.HUDCity);
        _townHud = SceneIsQuestLocation ? null : new(_ui, _characterData);
        _characterEffectContainer = Object.Create(Prefabs.Instance.CharacterEffectContainer);
        SpawnEnemies();

        // The first in range is met. In a small room the portal's range covers a chest, so the portal comes last.
        _encounterContainers.AddRange(Game.World.FindAll<EncounterContainer>().OrderBy(container => container.Holds<DungeonExitEncounter>()));
        _encounterRequirements.AddRange(Game.World.FindAll<EncounterRequirement>());
        _proximityTriggers.AddRange(Game.World.FindAll<ProximityTrigger>());
        if (!_characterData.TutorialCompleted)
            Object.Add<TutorialTooltipManager>().Setup(_characterData);
        VantorAudio.Instance.PlayMusic(BackgroundMusic);
        Game.FocusChanged += NoteFocus;
    }

    protected override void OnStart()
    {
        IsEnabled = false;   // a start that fails must not fail again in every frame
        StartRun();
        IsEnabled = true;
        RunLoopAsync(_dungeonCts.Token).Drop(this);
    }

    protected override void OnUpdate()
    {
        if (_dungeonCts.IsCancellationRequested)
            return;
        foreach (ProximityTrigger trigger in _proximityTriggers)
            trigger.OrNull?.Watch(_playerController.Position);
        if (_townHud is null)
            RefreshDungeonHud();
        else
            _townHud.Refresh();
    }

    protected override void OnDestroy() => Game.FocusChanged -= NoteFocus;

    void NoteFocus(bool hasFocus) => _characterData.CurrentSceneWasPaused |= !hasFocus;
}
