/*
 * Builds levels and checks where rooms, walls, furniture, enemies and finds end up. A level comes
 * about in one of three ways: Grow makes the whole of it from an order, Build with a seed lays out
 * the shared graph, and Build with rooms takes a layout placed by hand. Both Builds read _graph
 * and _enemies, so these must be filled before. Rooms are measured in grid tiles and objects in
 * world units, 5 to a tile, with ToWorld and ToGrid between them.
 */
using System.Globalization;
using System.Text.Json;
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.LevelGenerator.Geometry;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.LevelGenerator.Geometry;

public sealed class GeometryTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);
    readonly LevelOrder _order = SampleLevels.Order("Crypt_Large");
    readonly LevelGraph _graph = Sketch.Graph("start room end");
    /// <summary>
    /// Filled by hand, so a test decides who stands where; Grow doesn't use it.
    /// </summary>
    readonly EnemyMapping _enemies = new();

    LevelGraphNode Room => _graph.Room("room");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_seed_always_gives_the_same_level_and_another_seed_another()
    {
        // Growing twice from the same order also shows that the first level leaves nothing behind
        // that changes the second.
        Assert.Equal(Describe(_order, 3), Describe(_order, 3));
        Assert.NotEqual(Describe(_order, 3), Describe(_order, 4));
    }

    [Fact]
    public void A_seed_gives_a_hero_the_same_level_on_his_next_run()
    {
        CharacterData hero = SampleHero.Veteran.Create();
        QuestRecord quest = QuestCollection.FromCSV().First(row => row.GeneratorTag == "Crypt_Small");
        hero.AddQuestToLog(quest, allowDifficulties: false);

        Assert.Equal(NextLevel(), NextLevel());

        List<(string, Vector3)> NextLevel()
        {
            // Entering again and making a new order from the hero is the point here: with the seed
            // held at 3, nothing else about a second run may change the level.
            hero.EnterDungeon(quest);
            return Describe(LevelOrder.For(quest, hero), 3);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void However_a_level_is_turned_no_tall_wall_faces_away_from_the_camera(int seed)
    {
        SceneObject level = _order.Grow(seed)!.Root.Object;
        // Splits the walls by the height of their model: true holds the tall ones, false those of
        // height 1 or less.
        ILookup<bool, Model> walls = level.FindAll<Model>().Where(model => model.Name.Contains("_wall_")).ToLookup(wall => wall.Info.Height > 1);

        Assert.NotEmpty(walls[true]);
        // Tall walls may face along +X or -Z, the two sides towards the camera. 0.9 instead of 1
        // allows for rounding in the turned directions.
        Assert.All(walls[true], wall => Assert.True(wall.Forward.X > 0.9f || wall.Forward.Z < -0.9f));
        // A low wall still has to stop the hero, so its body reaches above 2 though its model
        // doesn't reach above 1.
        Assert.All(walls[false], wall => Assert.True(wall.Bodies[0].Top > 2));
        // Doubling before rounding compares positions in steps of half a unit: 2.4 and 2.6 both
        // become 5, so two walls in one place are caught.
        Assert.Distinct(walls.SelectMany(kind => kind).Select(wall => Vector3.Round(2 * wall.Position)));
        Assert.Equal(1, level.Find<DungeonExitEncounter>()!.Object.Forward.Z, 0.001f);
    }

    [Fact]
    public void Shelves_stay_only_at_the_walls_that_the_camera_looks_at()
    {
        // The library becomes the sole template, and a MaxCount of 0 lets it be used again and
        // again.
        LevelLayoutSpec libraries = _order.Location.LayoutSpec with { TemplateRooms = [new(3, 4, MaxCount: 0, "crypt_3x4_library")] };
        List<Model> models = [.. Build(1, _order.Location with { LayoutSpec = libraries }).Object.FindAll<Model>()];

        // A shelf belongs to a wall if it is less than 2.6 away, a little over half a tile.
        List<Model> wallsWithShelves = models.FindAll(wall => wall.Name.Contains("_wall_")
            && models.Exists(shelf => shelf.Name == "bookshelf" && Vector3.Distance(shelf.Position, wall.Position) < 2.6f));

        // Some shelves must remain at the permitted walls, or the next assertion would pass in a
        // level without shelves.
        Assert.Contains(wallsWithShelves, wall => wall.Forward.X > 0.9f || wall.Forward.Z < -0.9f);
        Assert.DoesNotContain(wallsWithShelves, wall => wall.Forward.X < -0.9f || wall.Forward.Z > 0.9f);
    }

    [Fact]
    public void A_room_that_comes_again_is_furnished_with_other_things()
    {
        foreach (LocationSpec place in new[] { "Crypt_Small", "Forest_Small" }.Select(spec => SampleLevels.Order(spec).Location))
        {
            foreach (LevelLayoutSpec.TemplateRoom only in place.LayoutSpec.TemplateRooms)
            {
                // With one template and no limit the level has to repeat it, which gives the pairs
                // of rooms to compare.
                LevelGrid level = Build(1, place with { LayoutSpec = place.LayoutSpec with { TemplateRooms = [only with { MaxCount = 0 }] } });

                // Two rooms may share at most half of the first one's things, rounded down: 3 of
                // 7. The name of the template is the message on failure.
                Assert.All(level.Object.FindAll<RoomTemplate>().Select(SolidFurniture).ToList().Pairs(), pair =>
                    Assert.True(pair.First.Intersect(pair.Second).Count() <= pair.First.Count / 2, only.RoomTemplate));
            }
        }

        // Takes the local position, so rooms in different places can be compared. Things without a
        // body are left out.
        static List<(string, Vector3)> SolidFurniture(RoomTemplate room) =>
            [.. room.Object.Children.OfType<Model>().Where(thing => thing.Bodies.Count > 0).Select(thing => (thing.Name, thing.LocalPosition))];
    }

    [Fact]
    public void A_tall_wall_ends_at_something_as_tall()
    {
        // Holds tall models of any kind, since a wall may also end at something that is no wall.
        List<Model> tall = [.. _order.Grow(3)!.Root.Object.FindAll<Model>().Where(model => model.Info.Height > 3)];

        foreach (Model wall in tall.Where(model => model.Name.Contains("_wall_")))
        {
            // Each end needs another tall model whose middle or one of whose ends is within 0.1 of
            // it.
            Assert.All(EndsOf(wall), end =>
                Assert.Contains(tall, other => other != wall && EndsOf(other).Append(other.Position).Any(point => IsNear(point, end))));
        }

        // A wall is 5 long on its own x axis, so an unturned one at x = 10 ends at 7.5 and 12.5.
        // The matrix takes care of turned ones.
        static Vector3[] EndsOf(Model wall) => [.. new[] { -2.5f, 2.5f }.Select(x => Vector3.Transform(new(x, 0, 0), wall.WorldMatrix))];
        static bool IsNear(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.1f;
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(5)]
    public void Nothing_grows_on_a_waypoint(int seed)
    {
        List<Model> models = [.. SampleLevels.Order("Forest_Small").Grow(seed)!.Root.Object.FindAll<Model>()];
        Model waypoint = models.First(model => model.Name == "waypoint");

        // Floors are left out, because the waypoint stands on one.
        Assert.DoesNotContain(models, model =>
            model != waypoint && !model.Name.Contains("_floor_") && Vector3.Distance(model.Position, waypoint.Position) < 1.5f);
    }

    [Fact]
    public void Nobody_slips_past_the_guards_of_a_room()
    {
        Room.Type = LevelGraphNode.NodeType.Enemy;
        _enemies.SetEnemies(Room, new EnemyGroup().With("bat_03", 3));
        for (int seed = 0; seed < 12; seed++)
        {
            LevelGrid level = Build(seed);
            DungeonRoom room = level.Rooms.Single(room => room.Node == Room);

            // Climbs from one enemy to the container that holds the whole group.
            EncounterContainer guards = level.Object.Find<EnemyNode>()!.Object.FindAbove<EncounterContainer>()!;

            // Measured from the opening towards the parent room, through which the hero comes in:
            // the guards stand neither in the doorway nor far from it.
            Assert.InRange(Vector3.Distance(guards.Position, level.ToWorld(room.GetExitTowards(room.ParentRoom)!.Middle)), 4, 5.7f);
            // Measured to the edge of each solid body, so half a unit around every guard is free.
            Assert.All(guards.Object.FindAll<EnemyNode>(), enemy =>
                Assert.DoesNotContain(level.Object.FindAll<Body>(), body => body.IsSolid && body.Footprint.DistanceTo(enemy.Position.Flat()) < 0.5f));
        }
    }

    [Fact]
    public void A_tank_stands_in_front_of_those_who_shoot()
    {
        EnemyRecord Any(EnemyRecord.EnemyFunction role) => EnemyRecord.FromCSV().First(enemy => enemy.BattleFunction == role);
        var group = new EnemyGroup().With(Any(EnemyRecord.EnemyFunction.Ranged).Id, 5).With(Any(EnemyRecord.EnemyFunction.Tank).Id, 1);
        // The enemies belong to the sub node that Put returns, not to the room.
        _enemies.SetEnemies(Room.Put(SubNodeType.OptionalEnemy), group);

        List<EnemyNode> enemies = [.. Build(1).Object.FindAll<EnemyNode>()];

        Assert.Equal(6, enemies.DistinctBy(enemy => enemy.Position).Count());
        // The tank was added last and so is last in the list. The greatest local Z is the front of
        // the group.
        Assert.Same(enemies[^1], enemies.MaxBy(enemy => enemy.Object.LocalPosition.Z));
    }

    [Fact]
    public void What_is_guarded_stands_behind_its_guards_inside_their_ring()
    {
        _enemies.SetEnemies(Room.Put(SubNodeType.OptionalEnemy, guarding: SubNodeType.Treasure), new EnemyGroup().With("bat_03", 2));

        SceneObject level = Build(1).Object;

        var guards = level.Find<EnemyNode>()!.Object.FindAbove<EncounterContainer>()!;
        var prize = level.Find<ResourceEncounter>()!.Object.FindAbove<EncounterContainer>()!;
        // Going 1.5 forward from the prize must lead to the middle of the guards, so it stands
        // exactly that far behind them.
        Assert.Equal(0, Vector3.Distance(prize.Position + (1.5f * guards.Object.Forward), guards.Position), 0.01f);
        // The circle around the prize lies wholly inside that of the guards: if theirs is 5, its
        // own must be below 3.5, and nobody reaches it without meeting them.
        Assert.True(1.5f + prize.AggroRange < guards.AggroRange);
    }

    [Fact]
    public void In_a_crowded_room_a_guarded_quest_item_is_not_sunk_in_the_fountain()
    {
        QuestRecord roses = QuestCollection.FromCSV().Single(row => row.Name == "Quest_Tamsin_040");
        // Quest, trophies and seed pick out one particular level. With another of them the crowded
        // room may not come up.
        GeneratedLevel level = SampleLevels.Order(roses, trophies: 229).Grow(1235713220)!;

        NavigationMesh mesh = level.Enter(_game.Scenes.Current.Child("Place")).Mesh;

        // Some walkable ground must lie within half the item's range, so the hero can come well
        // inside it.
        Assert.All(
            level.Root.Object.FindAll<ItemEncounter>().Select(item => item.Object.FindAbove<EncounterContainer>()!),
            item => Assert.NotNull(mesh.FindNearest(item.Position, within: item.AggroRange / 2)));
    }

    [Fact]
    public void Neither_guards_nor_their_prize_are_put_into_a_basin()
    {
        // Put first, so that the fountain is the first find in the list below.
        Room.Put(SubNodeType.Fountain);
        foreach (int _ in Enumerable.Range(0, 3))
            _enemies.SetEnemies(Room.Put(SubNodeType.OptionalEnemy, guarding: SubNodeType.SupportItem), new EnemyGroup().With("bat_03", 2));
        // Small rooms alone make it hard to place three guarded prizes beside a basin.
        LevelLayoutSpec cramped = _order.Location.LayoutSpec with { TemplateRooms = [new(3, 3, MaxCount: 0, "crypt_3x3_guests")] };
        _game.Tolerated = ["Could not find big enough rooms"];

        for (int seed = 0; seed < 60; seed++)
        {
            LevelGrid level = Build(seed, _order.Location with { LayoutSpec = cramped });

            Vector3[] finds = [.. level.Object.FindAll<ResourceEncounter>().Select(find => find.Position)];
            // The first find is the fountain; the prizes after it keep at least 1.2 from its
            // middle, and the guards further down at least 1.5.
            Assert.All(finds[1..], prize => Assert.InRange(Vector3.Distance(prize, finds[0]), 1.2f, 20));
            Vector3[] guards = [.. level.Object.FindAll<EnemyNode>().Select(enemy => enemy.Position)];
            Assert.All(guards, guard => Assert.InRange(Vector3.Distance(guard, finds[0]), 1.5f, 20));
            // Keeping clear of the basin must not push anybody off the floor.
            Assert.All(finds.Concat(guards), place => Assert.True(level.IsFloor(GridPoint.Containing(level.ToGrid(place)))));
        }
    }

    [Fact]
    public void An_optional_fight_in_the_start_room_faces_the_origin_of_the_grid()
    {
        _enemies.SetEnemies(_graph.StartNode.Put(SubNodeType.OptionalEnemy), new EnemyGroup().With("bat_03", 2));

        LevelGrid level = Build(1);

        EncounterContainer fight = level.Object.Find<EnemyNode>()!.Object.FindAbove<EncounterContainer>()!;
        // The dot product of two directions of length 1 is 1 only if they agree. The target is the
        // grid's origin brought into the world, which need not be the world's own.
        Assert.Equal(1, Vector3.Dot(fight.Object.Forward, Vector3.Normalize(level.ToWorld(Vector2.Zero) - fight.Position)), 0.001f);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_corridor_along_a_room_has_a_wall_of_its_own_unless_walls_are_two_sided(bool areTwoSided, int walls)
    {
        // The room covers columns 0 to 2 and the corridor column 3, so they touch along x = 3 for
        // three tiles.
        DungeonRoom start = new("start", new(0, 0, 3, 3)) { Node = _graph.StartNode, Template = new("crypt_3x3_tombs") };
        DungeonRoom corridor = new("corridor", new(3, 0, 4, 3)) { ParentRoom = start, IsCorridor = true };
        // The opening is in row 0, so the wall in row 1 stays.
        start.Link(new(2, 0), GridPoint.Right, corridor);

        LevelGrid level = Build([start, corridor], 1, _order.Location with
        {
            GeometrySpec = _order.Location.GeometrySpec with { WallsAreTwoSided = areTwoSided },
        });

        // The middle of row 1 on the shared edge. Two walls of one side each stand here back to
        // back, while a single two-sided one serves both.
        Vector3 shared = level.ToWorld(new Vector2(3, 1.5f));
        Assert.Equal(walls, level.Object.FindAll<Model>().Count(model => model.Name.Contains("_wall_") && (model.Position - shared).Length() < 0.1f));
    }

    [Fact]
    public void A_room_without_a_template_is_built_like_a_corridor_and_holds_its_encounters()
    {
        Room.Put(SubNodeType.Fountain);
        DungeonRoom start = new("start", new(0, 0, 3, 3)) { Node = _graph.StartNode, Template = new("crypt_3x3_tombs") };
        DungeonRoom corridor = new("corridor", new(3, 1, 5, 2)) { ParentRoom = start, IsCorridor = true };
        // Has a node but no template, which is the case under test.
        DungeonRoom bare = new("bare", new(5, 0, 9, 3)) { Node = Room, ParentRoom = corridor };
        start.Link(new(2, 1), GridPoint.Right, corridor);
        corridor.Link(new(4, 1), GridPoint.Right, bare);

        LevelGrid level = Build([start, bare, corridor], 1, _order.Location);

        SceneObject built = level.Object.FindAll<SceneObject>().Single(thing => thing.Name == "bare");
        // 4 by 3 tiles have 2 * (4 + 3) = 14 edges, less the one opened to the corridor, and 4 * 3
        // = 12 floors.
        Assert.Equal([("Walls", 13), ("Floors", 12)], built.Children.Take(2).Select(part => (part.Name, part.Children.Count)));
        Assert.True(bare.RoomDimensions.ToArea().Contains(level.ToGrid(level.Object.Find<ResourceEncounter>()!.Position)));
    }

    [Fact]
    public void A_fight_without_enemies_is_left_out_and_its_prize_stands_alone()
    {
        _enemies.SetEnemies(Room.Put(SubNodeType.OptionalEnemy, guarding: SubNodeType.Treasure), new());

        SceneObject level = Build(1).Object;

        // Leaves out the container of the exit; exactly one other may remain, and no empty fight
        // beside it.
        EncounterContainer only = Assert.Single(level.FindAll<EncounterContainer>(), place => place.Object.Find<DungeonExitEncounter>() is null);
        Assert.NotNull(only.Object.Find<ResourceEncounter>());
        Assert.Equal(_order.Location.AggroRanges.AggroRangeTreasure, only.AggroRange);
    }

    [Fact]
    public void Even_in_a_long_room_the_portal_keeps_clear_of_the_walls()
    {
        var room = new Area(Vector2.Zero, new(3, 7));

        // The room is 3 by 7, so x must lie between 0.399 and 2.601 and z between 0.399 and 6.601,
        // for each of the 200 seeds.
        for (int seed = 0; seed < 200; seed++)
            Assert.True(room.Grow(-0.399f).Contains(AreaSampling.GetRandomPointInsideBounds(room, [], new(seed), 3.5f, 3.5f)));
    }

    [Fact]
    public void A_custom_room_opens_only_where_it_is_used()
    {
        // Offers an exit in the middle of each side: from the centre (1, 1) a step to the right
        // gives (2, 1). Each has reeds that appear while it is unused.
        var custom = new CustomRoom
        {
            Name = "crypt_3x3_tombs",
            RoomSizeGrid = new(3, 3),
            SelectionConditions = new() { SpecificMinimumUsedAreaSize = true },
            DoorTemplates = ["crypt_door"],
            Exits =
            [
                .. GridPoint.Directions.Select(way =>
                    new CustomRoomExit(new GridPoint(1, 1) + way, way) { EnableObjectsIfUnused = [new("reeds", 6 * way.X, 6 * way.Y, Stays: true)] }),
            ],
        };

        LevelLayoutSpec layout = _order.Location.LayoutSpec with { CustomRooms = [new(custom)] };
        SceneObject level = Build(1, _order.Location with { LayoutSpec = layout }).Object;

        // Two of the four exits are used and get a door; the other two show their reeds.
        Assert.Equal(2, level.FindAll<DecorativeDoor>().Count());
        Assert.Equal(2, level.FindAll<Model>().Count(model => model.Name == "reeds"));
    }

    [Fact]
    public void Any_room_can_raise_its_encounters_and_change_its_furniture_where_a_wall_opens()
    {
        // Supplies a single design, so it has to come before Build. The room is 3 tiles or 15
        // units wide with its origin in the middle, which puts the two walls at x = 7.5 and -7.5.
        _game.Assets.Load("rooms.json", _ => new Dictionary<string, RoomDesign>
        {
            ["stage"] = JsonSerializer.Deserialize<RoomDesign>("""
                {
                  "set": "crypt", "width": 3, "length": 3, "things": [],
                  "placementAreas": [{ "x": 0, "z": 0, "width": 10, "length": 10, "height": 0.3 }],
                  "walls": [
                    {
                      "x": 7.5, "z": 0, "blockerOverride": { "x": 7, "z": 0, "width": 1, "length": 5 },
                      "objectsToActivateOnWallRemoval": [{ "model": "rug", "x": 6, "z": 0 }],
                      "objectsToDeactivateOnWallRemoval": [{ "model": "cart", "x": 6, "z": 0 }]
                    },
                    {
                      "x": -7.5, "z": 0, "blockerOverride": { "x": -6, "z": 0, "width": 3, "length": 5 },
                      "objectsToActivateOnWallRemoval": [{ "model": "reeds", "x": -6, "z": 0 }]
                    }
                  ]
                }
                """, JsonSerializerOptions.Web)!,
        });
        _graph.StartNode.Put(SubNodeType.Fountain);
        DungeonRoom start = new("start", new(0, 0, 3, 3)) { Node = _graph.StartNode, Template = new("stage") };
        DungeonRoom corridor = new("corridor", new(3, 1, 4, 2)) { ParentRoom = start, IsCorridor = true };
        // Opens the right wall alone, the one at x = 7.5; the left one keeps its state.
        start.Link(new(2, 1), GridPoint.Right, corridor);

        LevelGrid level = Build([start, corridor], 1, _order.Location);

        Assert.Equal(0.3f, level.Object.Find<ResourceEncounter>()!.Position.Y, 0.001f);
        // The opened wall brings the rug and takes the cart away. The reeds belong to the closed
        // wall and don't appear.
        Assert.Equal(["rug"], level.Object.FindAll<Model>().Select(model => model.Name).Intersect(["rug", "cart", "reeds"]));
        // Tile 0.5 is x = -5 in the room, inside the left blocker from -7.5 to -4.5. Tile -0.02
        // lies just beyond it, where a blocker of the usual place would reach. Tile 2.9 is x = 7,
        // where the right blocker has gone with its wall.
        Assert.Equal([true, false, false], new[] { 0.5f, -0.02f, 2.9f }.Select(IsBlockedAt));

        bool IsBlockedAt(float x) =>
            level.Object.FindAll<Body>().Any(body => body.IsSolid && body.Footprint.DistanceTo(level.ToWorld(new Vector2(x, 1.5f)).Flat()) <= 0);
    }

    [Theory]
    [InlineData("Quest_Bram_020_BossArena", "crypt_king")]
    [InlineData("Quest_Fisherman_030_BossArena", "briar_queen")]
    [InlineData("Quest_Bram_040_BossArena", "crypt_king")]
    public void A_boss_waits_before_the_throne_and_nobody_slips_past(string quest, string boss)
    {
        LevelOrder order = SampleLevels.Order(QuestCollection.FromCSV().Single(row => row.Name == quest), trophies: 60);
        for (int seed = 0; seed < 6; seed++)
        {
            // Each seed gets a place of its own, destroyed at the end of the round, so no barrier
            // is left to spoil the next one.
            SceneObject place = _game.Scenes.Current.Child("Place");
            GeneratedLevel level = order.Grow(seed)!;
            EnemyNode foe = level.Root.Object.FindAll<EnemyNode>().Single(enemy => enemy.DefinitionDao.VisualAssetName == boss);
            var ring = foe.Object.FindAbove<EncounterContainer>()!;
            Model throne = level.Root.Object.FindAll<Model>().Single(model => model.Name == "throne_bride");
            // The part of the distance that lies in the boss's direction: his ring is 4 to 6 in
            // front of the throne.
            Assert.InRange(Vector3.Dot(ring.Position - throne.Position, ring.Object.Forward), 4, 6);

            // Stands in for the reach of the boss as a solid disc, half a unit smaller in radius:
            // a range of 6 gives a disc 11 across.
            Body barrier = place.Child("Ring", ring.Position).Add<Body>();
            (barrier.IsSolid, barrier.IsRound, barrier.Size) = (true, true, new(2 * (ring.AggroRange - 0.5f)));
            Vector3 exit = level.Root.Object.Find<DungeonExitEncounter>()!.Position;
            // Enter must come after the barrier, so the ground has it as an obstacle. If no path
            // leads round it to the exit, nobody can pass without waking the boss.
            Assert.Null(level.Enter(place).Mesh.FindNearest(exit, within: 4, reachableFrom: Vector3.Zero));
            place.DestroyNow();
        }
    }

    [Fact]
    public void Every_boss_faces_the_camera_with_the_seed_of_his_quest()
    {
        Vector3 towardsCamera = Vector3.Normalize(new(0.42f, 0, -0.54f));
        foreach (QuestRecord quest in QuestCollection.FromCSV().Where(row => row.IsBossArena))
        {
            // Trophies change the order and with it the level, so the quest's one seed is tried
            // with few and many.
            foreach (int trophies in (int[])[20, 150, 600])
            {
                GeneratedLevel level = SampleLevels.Order(quest, trophies).Grow(int.Parse(quest.GeneratorSeed, CultureInfo.InvariantCulture))!;
                Model throne = level.Root.Object.FindAll<Model>().Single(model => model.Name == "throne_bride");
                // Others may be in the arena too; the one nearest to the throne is taken as the
                // boss.
                EnemyNode boss = level.Root.Object.FindAll<EnemyNode>().MinBy(enemy => Vector3.Distance(enemy.Position, throne.Position))!;

                // At 0.5 the boss is turned at most 60 degrees away from the camera.
                Assert.InRange(Vector3.Dot(boss.Object.Forward, towardsCamera), 0.5f, 1);
            }
        }
    }

    [Fact]
    public void A_decoration_too_broad_for_a_corridor_is_left_out()
    {
        LevelGeometrySpec spec = _order.Location.GeometrySpec;
        // One set with just these two decorations, so each corridor has to choose between the
        // broad dais and the narrow stump.
        GeometryTemplates set = spec.CorridorSets[0] with { DecorationsFloor = ["dais", "stump"], TargetDecorationsPerSquare = 2 };
        LocationSpec location = _order.Location with { GeometrySpec = spec with { CorridorSets = [set] } };

        List<Model> models = [.. Build(1, location).Object.FindAll<Model>()];

        Assert.DoesNotContain(models, model => model.Name == "dais");
        // The stump proves that corridors are decorated at all, and that the dais is missing
        // because of its size.
        Assert.Contains(models, model => model.Name == "stump");
    }

    [Fact]
    public void Sight_narrows_from_a_room_through_its_door_into_the_corridor()
    {
        LevelGrid level = _order.Grow(1)!.Root;
        DungeonRoom.Exit door = level.Rooms[0].Exits[0];

        // Runs from the middle of the room over the doorway to the tile behind it; the last point
        // is far outside the level and must give 0 instead of failing.
        Vector2[] points = [level.Rooms[0].RoomDimensions.Center, door.Middle, (door.Tile + door.Direction).Middle(), new(900, -900)];

        var sight = level.Object.Get<VisibilityRadiusMap>()!;
        Assert.Equal([1, 0.5f, 0, 0], points.Select(point => MathF.Round(sight.GetVisibilityFactor(level.ToWorld(point)), 2)));
    }

    [Fact]
    public void Every_room_is_as_large_as_its_location_says_and_free_at_every_edge()
    {
        foreach (var room in new[] { "Crypt_Small", "Forest_Small" }.SelectMany(spec => SampleLevels.Order(spec).Location.LayoutSpec.TemplateRooms))
        {
            RoomDesign design = RoomDesign.All[room.RoomTemplate!];
            // Builds the room alone, without a level around it, so its walls are still in place
            // and can be counted.
            SceneObject built = RoomTemplate.For(new(room.RoomTemplate!), 5, new(1)).BuildObject();

            Assert.Equal((room.Width, room.Length), (design.Width, design.Length));
            // One removable wall for each tile along the edge: a room of 3 by 4 has 14.
            Assert.Equal(2 * (room.Width + room.Length), built.FindAll<RemovableWall>().Count());
            // One unit in front of each wall, and the middle of the room: wherever a door opens,
            // the hero must be able to step in.
            Assert.All(built.FindAll<RemovableWall>().Select(wall => wall.Position + wall.Object.Forward).Append(Vector3.Zero), point =>
                Assert.DoesNotContain(built.FindAll<Body>(), body => body.IsSolid && body.Footprint.DistanceTo(point.Flat()) < 0.8f));
        }
    }

    [Fact]
    public void Rooms_set_door_to_door_can_all_be_walked_to()
    {
        LocationSpec location = _order.Location with { UseGraphLayout = true };
        // Each string is a path and shared names join them: a, b, c and d form a ring, and side
        // and hall are dead ends. That makes eight rooms.
        LevelGraph graph = Sketch.Graph("start a b c end", "a d c", "b side", "start hall");
        var level = new GeneratedLevel(GraphLayoutGenerator.Generate(graph, location), graph, new(new()), IsOutdoors: false);

        // The explorer does the asserting: it fails if an encounter is out of reach or the ground
        // doesn't match the graph.
        new Explorer(_game, level, level.Enter(_game.Scenes.Current)).VisitEverything();

        Assert.Equal(graph.AllNodes.Count, level.Root.Object.FindAll<RoomTemplate>().Count());
        // The first room must lie at the origin, because the explorer measures from there what can
        // be reached.
        Assert.Equal(Vector3.Zero, level.Root.Object.Children[0].Position);
    }

    [Fact]
    public void A_door_between_two_unfurnished_rooms_gets_one_marker_that_names_it()
    {
        // Without a template the rooms hold no furniture or doors of their own, so the marker is
        // what shows the connection.
        LocationSpec bare = _order.Location with { LayoutSpec = new() { TemplateRooms = [new(3, 4, MaxCount: 0, RoomTemplate: null)] } };

        SceneObject level = GraphLayoutGenerator.Generate(Sketch.Graph("start end"), bare).Object;

        SceneObject marker = Assert.Single(level.FindAll<SceneObject>(), part => part.Name.Contains("->"));
        // The marker names both rooms and both tiles, as in 0->1 (2,1)->(3,1), and hangs below the
        // room it leads out of.
        Assert.Matches(@"^0->1 \(-?\d,-?\d\)->\(-?\d,-?\d\)$", marker.Name);
        Assert.Matches(@"^Room 0 \(3x4\) @-?\d,-?\d \w+:  procedural$", marker.Parent!.Name);
    }

    /// <summary>
    /// Names and world positions in the order of the tree, so a thing that is moved, renamed, added
    /// or put in another order makes two levels differ.
    /// </summary>
    static List<(string, Vector3)> Describe(LevelOrder order, int seed) =>
        [.. order.Grow(seed)!.Root.Object.FindAll<SceneObject>().Select(thing => (thing.Name, thing.Position))];

    /// <summary>
    /// Lays out the shared graph and builds it with the same seed. Without a location it takes that
    /// of the order.
    /// </summary>
    LevelGrid Build(int seed, LocationSpec? location = null) => Build(
        new LevelLayoutGenerator3(_graph, (location ?? _order.Location).LayoutSpec, seed).GenerateDungeonLayout(15),
        seed, location ?? _order.Location);

    /// <summary>
    /// Takes the rooms as they are, so whoever places them by hand must also set their parents and
    /// links. The encounters come from the shared graph, without a quest.
    /// </summary>
    LevelGrid Build(IReadOnlyList<DungeonRoom> rooms, int seed, LocationSpec location) =>
        LevelGeometryGenerator2.GenerateLevel(rooms, seed, location, new(_graph, _order.PowerLevel, _order.Rewards, seed, quest: null), _enemies);
}
