/*
 * Works out the encounters of a whole level in the constructor and afterwards only looks them up.
 * One walk over the graph gives the end node its stories and exit, gives each key gate its spec,
 * and sends each chain of sub-nodes through FillChain. All random choices come from one seeded
 * generator, so the order of that walk is part of the result: the same graph, rules and seed give
 * the same contents only while it stays as it is. Parts of other kinds get no entry, and asking
 * for them throws.
 */
using CorvaneCore.SystemExtensions;
using Vantor.GameData;
using Vantor.Gameplay.Encounters.Specs;
using static Vantor.LevelGenerator.LevelGeneratorTweakable;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.LevelGenerator.Contents;

/// <summary>Decides what every encounter of a level holds, fights aside.</summary>
public sealed partial class EncounterSpecFactory
{
    /// <summary>The story rows of a gate start with its name; the word order for "both strong" differs between them.</summary>
    static readonly Dictionary<string, (string Template, string Story, string? BothStrong)> Gates = new()
    {
        [GateIds.Star] = ("DoorPurple", "PurpleDoor", "_StrongLock_StrongDoor"),
        [GateIds.Moon] = ("DoorBlue", "BlueDoor", "_StrongDoor_StrongLock"),
        [GateIds.Sun] = ("Door", "GoldenDoor", "_StrongDoor_StrongLock"),
        [GateIds.TreasureRoom] = ("DoorTreasureRoom", "TreasureDoor", null),
    };

    readonly Dictionary<ILevelGraphPart, IEncounterSpec[]> _encounters = [];
    readonly LevelGraph _graph;
    readonly PowerLevelRecord _power;
    readonly RewardRules _rules;
    readonly Random _random;

    /// <param name="quest">Without one, the exit is open from the start.</param>
    public EncounterSpecFactory(LevelGraph graph, PowerLevelRecord powerLevel, RewardRules rules, int randomSeed, QuestRecord? quest)
    {
        _graph = graph;
        _power = powerLevel;
        _rules = rules;
        // The fields must be set before the loop, because the creators it calls read them.
        _random = new(randomSeed);
        foreach (LevelGraphNode node in graph.AllNodes)
        {
            if (node.Type == NodeType.End)
                _encounters[node] = [.. CreateExitEncounterSpecs(quest)];
            else if (node.Type == NodeType.KeyGate)
                _encounters[node] = [CreateGateEncounterSpec(node)];
            node.SubNodes.ForEach(FillChain);
        }
    }

    public IReadOnlyList<IEncounterSpec> GetEncountersForNode(ILevelGraphPart part) =>
        _encounters.GetValueOrDefault(part) ?? throw new InvalidOperationException($"Missing EncounterSpec for Node: {part}, {OwnerOf(part)}");

    /// <summary>The spec of something that has only one.</summary>
    public T Get<T>(ILevelGraphPart part) where T : IEncounterSpec => (T)GetEncountersForNode(part)[0];

    /// <summary>For messages: the room that holds a sub-node, and the kind of the first in its chain.</summary>
    string? OwnerOf(ILevelGraphPart part) =>
        (from room in _graph.AllNodes from head in room.SubNodes where head.Chain().Contains(part) select $"{room}::{head.Type}").FirstOrDefault();

    /// <summary>
    /// The flag is raised only after a member has had its turn, so it protects what comes later in
    /// the chain. In Treasure, OptionalEnemy, Treasure the first chest may be trapped if the rules
    /// allow it, but the second may not.
    /// </summary>
    void FillChain(LevelGraphSubNode head)
    {
        bool isGuarded = false;
        foreach (LevelGraphSubNode member in head.Chain())
        {
            IEncounterSpec? spec = member.Type switch
            {
                SubNodeType.Item => new ItemEncounterSpec(member.ItemData ?? ""),
                SubNodeType.Treasure => CreateResourceEncounterSpec(mayHurt: _rules.NegativeChests && !isGuarded),
                SubNodeType.Fountain => CreateFountainEncounterSpec(),
                SubNodeType.SupportItem => CreateSupportEncounterSpec(),
                SubNodeType.Altar => CreateAltarEncounterSpec(),
                SubNodeType.Pet => CreatePetEncounterSpec(member),
                _ => null,
            };
            if (spec is not null)
                _encounters[member] = [spec];
            isGuarded |= member.Type == SubNodeType.OptionalEnemy;
        }
    }

    /// <summary>A story for each condition of the quest, told while it is not met, and then the exit.</summary>
    static IEnumerable<IEncounterSpec> CreateExitEncounterSpecs(QuestRecord? quest)
    {
        // Without a quest the amount is 0 and the flags are false, so the exit is the only thing
        // returned.
        var exit = new DungeonExitEncounterSpec(
            "", quest?.RequiredAmount ?? 0, quest?.RequiredItem ?? "", quest?.ShouldKillAllEnemies == true, quest?.ShouldKillSpecificEnemies == true);
        if (exit.RequiredAmount > 0)
        {
            // Item and amount must both match a row: one for 3 of an item does not serve a quest
            // for 4. The constructor reads this sequence to its end, so a missing row stops the
            // building of the level there.
            StoryRecord story = StoryRecord.FromCSV()
                .FirstOrDefault(row => row.RequiredItem == exit.RequiredItem && row.RequiredAmount == exit.RequiredAmount)
                ?? throw new InvalidOperationException($"Missing story record for a portal requirement!  {exit.RequiredItem}x{exit.RequiredAmount}");
            yield return new StoryEncounterSpec(story.Name);
        }
        if (exit.RequireKillAllEnemies)
            yield return new StoryEncounterSpec("KillMoreEnemies");
        if (exit.RequireKillMonsterType)
            yield return new StoryEncounterSpec("KillRequiredEnemies");
        if (quest is { ShouldSavePet: true })
            yield return new StoryEncounterSpec("SavePet");
        // The exit comes after its stories, so it is the first entry only when the quest sets no
        // condition.
        yield return exit;
    }

    GateEncounterSpec CreateGateEncounterSpec(LevelGraphNode node)
    {
        // An unknown name leaves the parts of the tuple null, and the check at the end turns that
        // into an error.
        bool isKnown = Gates.TryGetValue(node.ItemName ?? "", out var gate);
        // A gate that needs a key takes NONE without a draw. The suffix names what is too strong,
        // so BASH at the Moon gate gives BlueDoor_StrongLock. The treasure room has no text for
        // NONE and ends in the error below.
        string? strengths = (node.GateRequiresKey ? SkillCheckSetup.NONE : PickSkillChecks(node)) switch
        {
            SkillCheckSetup.NONE => gate.BothStrong,
            SkillCheckSetup.BASH => "_StrongLock",
            SkillCheckSetup.LOCKPICK => "_StrongDoor",
            SkillCheckSetup.BASH_AND_LOCKPICK => "",
            _ => throw new InvalidOperationException("Unknown skill check setup!"),
        };
        return isKnown && strengths is not null
            ? new(gate.Story + strengths, gate.Template, Difficulty(), Difficulty())
            : throw new InvalidOperationException("Unknown gate type!");

        // This runs twice for a gate, so its two difficulties are separate draws.
        int Difficulty() => _random.Next(_power.SkillCheckMin, _power.SkillCheckMax);
    }

    SkillCheckSetup PickSkillChecks(LevelGraphNode gate)
    {
        LevelGeneratorTweakable tuning = LevelGeneratorTweakable.Instance;
        GateEncounterSkillCheckOptions[] options =
            gate.ItemName == GateIds.TreasureRoom ? tuning.MysteryGateSkillCheckOptions : tuning.KeyGateSkillCheckOptions;
        return options[options.Select(option => option.Odds).PickWeightedRandomIndex(_random)].Setup;
    }

    static PetEncounterSpec CreatePetEncounterSpec(LevelGraphSubNode cage)
    {
        // TryParse minds upper and lower case. A name it cannot read is logged and becomes a
        // Tiger, so the level can still be built.
        if (!Enum.TryParse(cage.PetName, out PetType type))
        {
            type = PetType.Tiger;
            Log.Error($"Unknown pet type {cage.PetName}. Setting {type} by default");
        }
        if (cage.PetLevel < 1)
            Log.Error($"Unknown pet level {cage.PetLevel}. Setting 1 by default");
        // Levels below 1 are raised to 1, while a level of 3 stays 3.
        return new(type, Math.Max(cage.PetLevel, 1));
    }
}
