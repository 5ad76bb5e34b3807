using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;

namespace Vantor.Prototypes.Runs;

/// <summary>Builds a crypt by hand, to try encounters in: rooms first, then what stands in them, then <see cref="Start"/>.</summary>
public sealed class HandMadeLevel(Scene scene)
{
    const float CellSize = 5;

    /// <summary>The four sides of a cell, each with the turn of a wall that stands there and faces the cell.</summary>
    static readonly (int X, int Z, float Turn)[] Sides = [(0, 1, 180), (-1, 0, 90), (0, -1, 0), (1, 0, 270)];

    readonly Dictionary<(int X, int Z), int> _roomOfCell = [];
    readonly HashSet<Vector3> _filledEdges = [];
    readonly List<Area> _floors = [];

    public Scene Scene => scene;

    /// <summary>Takes the quest and enters its dungeon, as the quest log would.</summary>
    public static void EnterQuest(string name)
    {
        QuestRecord quest = QuestCollection.GetQuest<QuestRecord>(name);
        PlayerState.CharacterData.AddQuestToLog(quest, true);
        PlayerState.CharacterData.EnterDungeon(quest);
    }

    /// <summary>From one corner cell to the other. The cell (0, 0) has its middle at the origin.</summary>
    public void AddRoom(int west, int south, int east, int north)
    {
        _floors.Add(new(new Vector2(west - 0.5f, south - 0.5f) * CellSize, new Vector2(east + 0.5f, north + 0.5f) * CellSize));
        for (int x = west; x <= east; x++)
        {
            for (int z = south; z <= north; z++)
                _roomOfCell[(x, z)] = _floors.Count;
        }
    }

    /// <summary>Puts an encounter into a container of its own. One that stands on a cell's edge takes the place of the wall.</summary>
    public T Place<T>(Template<T> template, Vector3 at, float range, Action<T>? configure = null, float turn = 180) where T : Component, new()
    {
        T encounter = null!;
        Contain(template.Name, at, range, holder => encounter = holder.Create(template, default, configure), turn);
        return encounter;
    }

    public EncounterContainer Contain(string name, Vector3 at, float range, Action<SceneObject> fill, float turn = 180)
    {
        SceneObject holder = Stand(name, at, turn);
        fill(holder);
        bool hasEnemies = holder.Find<EnemyEncounter>() != null;
        return holder.Add<EncounterContainer>(container => container.SetAggro(range, showAggroRing: hasEnemies, isAggroThreatening: true));
    }

    /// <summary>An empty object. One that stands on a cell's edge takes the place of the wall.</summary>
    public SceneObject Stand(string name, Vector3 at, float turn)
    {
        SceneObject holder = scene.Child(name, at);
        holder.LocalRotation = Quaternion.TurnByDegrees(turn);
        _filledEdges.Add(at);
        return holder;
    }

    /// <summary>A group of enemies side by side, for a container.</summary>
    public static void AddEnemies(SceneObject holder, params string[] ids)
    {
        SceneObject group = holder.Child("Enemies");
        for (int i = 0; i < ids.Length; i++)
            group.Child(ids[i], at: new(1.4f * (i - ((ids.Length - 1) / 2f)), 0, 0)).Add<EnemyNode>().Configure(ids[i], false);
        group.Add<EnemyEncounter>();
    }

    /// <param name="story">What the portal says while the quest's task is not done.</param>
    public EncounterContainer PlaceExit(Vector3 at, string? story = null) => Contain("Exit", at, range: 3, holder =>
    {
        DungeonPortalTemplate portal = holder.Create(DungeonPortalTemplate.TemplateFor("portal"));
        if (story != null)
            holder.Child("Story").Add<StoryEncounter>().FromSpec(new(story));
        SceneObject exit = holder.Child("Exit");
        exit.Add<DungeonExitEncounter>().FromSpec(default, portal.Effect, portal.WaypointEffect);
        exit.Add<ProximityTrigger>();
    });

    /// <summary>Walls the rooms in and brings the hero.</summary>
    public DungeonMain Start(Vector3 heroAt = default, Action<DungeonMain>? configure = null)
    {
        foreach ((int x, int z) in _roomOfCell.Keys)
            BuildCell(x, z);
        scene.Add<LevelPlan>(plan => plan.Floors = _floors);
        scene.Add<Ground>(ground => ground.Floors = _floors);
        scene.Create(PlayerController.Placeholder, heroAt);
        scene.Create(CameraController.Template, heroAt);
        return scene.Add<DungeonMain>(run =>
        {
            run.BackgroundMusic = "Music_Dungeon";
            configure?.Invoke(run);
        });
    }

    void BuildCell(int x, int z)
    {
        Vector3 middle = new Vector3(x, 0, z) * CellSize;
        int variant = 1 + Math.Abs((x + (2 * z)) % 3);
        scene.AddScenery($"crypt_floor_{variant}", middle);
        foreach ((int stepX, int stepZ, float turn) in Sides)
        {
            int neighbour = _roomOfCell.GetValueOrDefault((x + stepX, z + stepZ));
            Vector3 edge = middle + (new Vector3(stepX, 0, stepZ) * CellSize / 2);
            if (neighbour == _roomOfCell[(x, z)] || !_filledEdges.Add(edge))
                continue;
            bool hidesFloor = neighbour != 0 || stepX > 0 || stepZ < 0;
            scene.AddScenery(hidesFloor ? "crypt_wall_low" : $"crypt_wall_{variant}", edge, turn);
        }
    }
}
