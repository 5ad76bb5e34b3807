/*
 * Builds a hand-made crypt level and offers it as test scenes that differ in where the hero starts
 * and which keys are struck. A scene goes through Enter, which enters the quest, creates the
 * level, has Furnish fill it and only then starts it at the given position. Furnish adds the rooms
 * first and then calls the Add methods, each of which places one group of encounters at fixed
 * coordinates. Furnish and Quest are public because HudScenes fills its own level with the same
 * crypt. Coordinates are shared knowledge here: start positions, gates and rooms have to agree.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;

namespace Vantor.Prototypes.Runs;

/// <summary>A small crypt with every kind of encounter: a hall, a market, a closet, and the portal behind a gate.</summary>
public static class TrialCrypt
{
    /// <summary>Its task is to free the tiger.</summary>
    public const string Quest = "Quest_Tamsin_010";

    /// <summary>
    /// The scenes with keys start 1.5 to 1.8 units from the encounter they play, less than the 2
    /// passed when it is placed. For example, trial-chest starts at z -7.5 and its chest stands at
    /// z -6. Whoever moves an encounter has to move its start as well, or the keys strike nothing.
    /// </summary>
    public static IEnumerable<TestScene> Scenes { get; } =
    [
        StartingAt("trial", new(0, 0, -8)),
        StartingAt("trial-treasures", new(-7, 0, -3)),
        StartingAt("trial-gate", new(1, 0, 7)),
        StartingAt("trial-portal", new(1, 0, 19)),
        StartingAt("trial-market", new(19, 0, 0)),
        StartingAt("trial-fight", new(5, 0, 5)),
        new("trial-death", FightWithLastBreath),
        StartingAt("trial-chest", new(-10, 0, -7.5f), Key.E, Key.Enter, Key.Enter),
        StartingAt("trial-trap", new(-5, 0, -0.5f), Key.E, Key.Enter, Key.Enter),
        StartingAt("trial-poison", new(9, 0, -6.8f), Key.E, Key.Enter, Key.Enter),
        StartingAt("trial-altar", new(-2, 0, -5.2f), Key.Digit1),
        StartingAt("trial-bash", new(0, 0, 10.8f), Key.Digit2, Key.Space),
        StartingAt("trial-cage", new(-4, 0, 17.5f), Key.Enter, Key.Enter),
    ];

    /// <summary>
    /// Rooms are given in cells as lowest x and z, then highest x and z. The placements fit cells
    /// of 5 units centred on multiples of 5: the hall ends with cell 2 and the portal room begins
    /// with cell 3, so they meet at z 12.5, where the sun gate stands. The closet and the market
    /// meet the hall at x -12.5 and 12.5 in the same way.
    /// </summary>
    public static void Furnish(HandMadeLevel level)
    {
        level.AddRoom(-2, -2, 2, 2);
        level.AddRoom(-1, 3, 1, 5);
        level.AddRoom(-3, 0, -3, 0);
        level.AddRoom(3, -1, 5, 1);
        AddTreasures(level);
        AddWayOut(level);
        AddMarket(level);
        AddProps(level);
    }

    /// <param name="keys">Struck one after the other, a second apart, to play the moment.</param>
    static TestScene StartingAt(string name, Vector3 start, params Key[] keys) => new(name, scene =>
    {
        Enter(scene, start);
        scene.TapInTurn(keys);
    });

    /// <summary>
    /// Starts about 5.7 units from the guards' position at (7, 0, 7), so that the hero is weakened
    /// before being moved to 2.8 units from it.
    /// </summary>
    static void FightWithLastBreath(Scene scene)
    {
        Enter(scene, new(3, 0, 3));
        WeakenAsync().Drop(scene);

        // A run begins with full health.
        async Task WeakenAsync()
        {
            // The wait lets the run begin first; health lowered any earlier would be filled up
            // again.
            await Frame.Delay(0.3f, scene.Token);
            // Adds the difference to 1, so a hero with 80 health gets -79 and is left with 1.
            PlayerState.CharacterData.AddHealth(1 - PlayerState.CharacterData.Health);
            PlayerController.Walking!.SetPosition(new(5, 0, 5));
        }
    }

    static void Enter(Scene scene, Vector3 start)
    {
        // The quest is entered before the level is created, and the level is furnished before it
        // starts.
        HandMadeLevel.EnterQuest(Quest);
        var level = new HandMadeLevel(scene);
        Furnish(level);
        level.Start(start);
    }

    /// <summary>
    /// Negative Health in a spec makes the encounter hurt: the trap chest takes 15 and the second
    /// fountain 20. The closet's gate is turned by 90 because it closes a passage along x, while
    /// the sun gate closes one along z.
    /// </summary>
    static void AddTreasures(HandMadeLevel level)
    {
        Put("bottle_health", new(-3, 0, -9), new(Health: 20));
        Put("bottle_mana", new(-5, 0, -9), new(Mana: 10));
        Put("pile_small", new(-7, 0, -9), new(MinCoin: 3, MaxCoin: 7));
        Put("buff_damage", new(3, 0, -9), new(DamageBuff: 2));
        Put("buff_speed", new(5, 0, -9), new(AttackSpeedBuff: 10));
        Put("chest", new(-10, 0, -6), new("Chest 1", MinCoin: 20, MaxCoin: 30));
        Put("trap_chest", new(-5, 0, 1), new("Chest 1", Health: -15, MinCoin: 40, MaxCoin: 50));
        Put("fountain", new(-8, 0, 5), new("Fountain 1", Health: 30));
        Put("fountain", new(9, 0, -8.6f), new("Fountain 1", Health: -20));
        Put("rare_chest", new(-16, 0, 0), new("Chest 1", ContainsLootItem: true));
        level.Place(GateEncounter.TemplateFor("crypt_gate_treasure"), new(-12.5f, 0, 0), 2, gate => gate.FromSpec(new("TreasureDoor"), []), turn: 90);
        level.Place(AltarEncounter.TemplateFor("altar"), new(-2, 0, -3.5f), 2, altar => altar.FromSpec(new(null, "Health", "Damage", 40, 5)));

        // Specs with a story get 2 and those without, such as bottles and coins, get 1. The story
        // is thus what decides, not the model.
        void Put(string model, Vector3 at, ResourceEncounterSpec spec) =>
            level.Place(ResourceEncounter.TemplateFor(model), at, spec.Story is null ? 1 : 2, resource => resource.FromSpec(spec));
    }

    /// <summary>
    /// The sun key lies on the hall's side of the gate at z 12.5, while the cage and the exit lie
    /// beyond it.
    /// </summary>
    static void AddWayOut(HandMadeLevel level)
    {
        level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), new(0, 0, -8), 2);
        level.Contain("Guards", new(7, 0, 7), 3, holder => HandMadeLevel.AddEnemies(holder, "skeleton_01"));
        level.Place(ItemEncounter.TemplateFor("key_sun"), new(-3, 0, 8), 1, key => key.FromSpec(new("Sun Key")));
        level.Place(GateEncounter.TemplateFor("crypt_gate_sun"), new(0, 0, 12.5f), 2, gate => gate.FromSpec(new("GoldenDoor"), []));
        level.Place(PetEncounter.TemplateFor("cage"), new(-5, 0, 19), 2, cage => cage.FromSpec(new(PetType.Tiger, 1)));
        level.PlaceExit(new(0, 0, 24), story: "SavePet");
    }

    /// <summary>
    /// Bram's quest and the hatch belong together: the hatch checks for the same quest name that
    /// Bram is given here, so both have to change together.
    /// </summary>
    static void AddMarket(HandMadeLevel level)
    {
        level.Stand("Door", new(12.5f, 0, 0), turn: 90).Create(DecorativeDoor.TemplateFor("crypt_door"));
        level.Place(ShopEncounter.Template, new(14.5f, 0, 6), 2);
        level.Place(BookShopEncounter.Template, new(18.2f, 0, 6), 2);
        level.Place(BaitShopEncounter.Template, new(21.9f, 0, 6), 2);
        level.Place(PetShopEncounter.Template, new(25.6f, 0, 6), 2);
        level.Scene.AddScenery("fishing_pool", new(25.5f, 0, -5.5f));
        level.Place(FishingEncounter.Template, new(25.5f, 0, -3.5f), 1.5f, turn: 0);
        level.Place(QuestEncounter.TemplateFor("person_bram"), new(17, 0, 1), 2, bram =>
        {
            (bram.QuestId, bram.QuestStartStory) = ("Quest_Bram_010", ["Quest_Bram_010_Start"]);
            (bram.QuestProgressStory, bram.CompleteQuestStory) = ("Bram_Waiting", "Quest_Bram_010_End");
        });
        level.Place(StoryEncounter.TemplateFor("person_wick"), new(20, 0, -1.5f), 2, wick => wick.FromSpec(new("Event_Cat")));
        level.Contain("Bell rope", new(15, 0, -5), 2, holder =>
        {
            // The rope is kept in a variable because the tween below punches this very model when
            // the interaction completes.
            Model rope = holder.AddProp("bell_rope");
            holder.Add<TrophyCheckEncounter>(check => (check.TrophyRequirement, check.RequirementNotMetPopupName) = (0, "Event_Hatch"));
            holder.Add<BasicInteractionEncounter>().TweensToActivateOnComplete = [() => rope.Punch(0.4f, 0.6f)];
        });
        level.Contain("Road", new(26.5f, 0, 1.5f), 1, holder => holder.Add<QuestEntryEncounter>().Object.AddModel("runes_violet"));
        level.Contain("Hatch", new(20, 0, -6), 1.5f, holder =>
        {
            holder.AddProp("sign_post");
            holder.Add<QuestCheckEncounter>(check => (check.QuestName, check.RequirementNotMetPopupName) = ("Quest_Bram_010", "Event_Hatch"));
        });
    }

    static void AddProps(HandMadeLevel level)
    {
        level.Scene.Create(BreakableDecoration.TemplateFor("crate"), new(7, 0, -4));
        level.Scene.Create(BreakableDecoration.TemplateFor("urn"), new(8.2f, 0, -3));
        // The cast gives the collection expression a type, which foreach needs to go through it.
        foreach (Vector3 place in (Vector3[])[new(-11, 0, -11), new(4, 0, -4), new(-4, 0, 11), new(4, 0, 11), new(5, 0, 25), new(23, 0, 1.5f)])
            level.Scene.AddScenery("brazier", place);
    }
}
