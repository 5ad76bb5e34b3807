/*
 * Turns the town's plan into scene objects, either as the playable town (Build) or as bare scenery
 * (BuildBackdrop). Most interactive places follow one pattern: Stand makes a holder at the planned
 * spot, encounters and models go onto it, Require ties it or a part of it to finished quests, and
 * Contain gives it a range. The two builds share the landscape, AddThing and AddPortal, so a
 * change to one of these shows in both. Only Build adds the hero, the camera, the people and the
 * encounters.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Props;
using Vantor.Gameplay.Town.Plan;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Town;

/// <summary>Builds Latebell from its <see cref="TownPlan"/>.</summary>
public static class TownScene
{
    /// <summary>In metres. A click brings the hero a little closer than this, so the action button is there after a first talk.</summary>
    internal const float Reach = 2;

    const float PortalReach = 2.3f;

    /// <summary>In seconds. A loop that fades with distance ends while nobody listens, so it waits for the hero.</summary>
    const float HeroIsThere = 0.5f;

    /// <summary>Metres further back than in a dungeon, so that the whole square is in view.</summary>
    const float CameraStepBack = 5;

    /// <summary>Their tops, in the axes of their models.</summary>
    static readonly Dictionary<string, Vector3> Chimneys = new()
    {
        ["cottage"] = new(-1, 4.5f, -0.55f),
        ["cottage_blue"] = new(-1.2f, 4.8f, -0.6f),
        ["cottage_green"] = new(-1, 4.6f, -0.55f),
        ["cottage_plum"] = new(-1, 5.1f, -0.55f),
        ["cottage_brown"] = new(-1, 4, -0.55f),
        ["inn"] = new(-1.5f, 5.6f, -0.6f),
    };

    public static void Build(Scene scene)
    {
        TownPlan plan = TownPlan.Instance;
        // These areas are kept until the Ground is added further down, which takes them as its
        // floors.
        IReadOnlyCollection<Area> floors = new Landscape(plan).AddTo(scene);
        Array.ForEach(plan.Scenery, thing => AddThing(scene, thing));
        Array.ForEach(plan.Shops, stall => AddShop(scene, stall));
        AddRoadOut(scene, plan.RoadOut);
        AddFishingSpot(scene, plan.Jetty);
        // Only the position is given here, because TemplateFor turns each person itself.
        Array.ForEach(plan.People, person => scene.Create(Townsperson.TemplateFor(person), person.Position));
        Array.ForEach(plan.Wanderers, creature => AddWanderer(scene, creature));
        Array.ForEach(plan.Events, happening => AddEvent(scene, happening));

        scene.Add<Ground>(ground => ground.Floors = floors);
        scene.Create(PlayerController.Placeholder, plan.Start.Position).Object.Rotation = plan.Start.Rotation;
        CameraController camera = scene.Create(CameraController.Template, plan.Start.Position);
        // Moving against its own forward direction keeps the camera's angle and changes only its
        // distance.
        camera.Position -= camera.Object.Forward * CameraStepBack;
        scene.Create(FirstStepsHint.Template);
        scene.Create(Curtain.Template);
        scene.Add<SaveWatch>();
        scene.Add<TownMap>();
        scene.Add<AudioEventOnActivation>(air => air.AudioEventOnEnable = "town_evening");
        Stand(scene, "River", plan.Jetty)
            .Add<AudioEventOnActivation>(water => (water.AudioEventOnEnable, water.DelayOnEnable) = ("river", HeroIsThere));
        scene.Add<DungeonMain>(town =>
        {
            (town.SceneIsQuestLocation, town.IsVisibilityEnabled, town.BackgroundMusic) = (false, false, VantorAudio.MusicCity);
            town.AlternativeStartPosition = Stand(scene, "First start", plan.FirstStart);
        });
    }

    /// <summary>The town before its story begins and with nobody in it, to stand behind something else.</summary>
    public static void BuildBackdrop(Scene scene)
    {
        TownPlan plan = TownPlan.Instance;
        new Landscape(plan).AddTo(scene);
        // Leaving out what comes or goes with the story means that AddThing puts no quest
        // condition on anything here.
        foreach (Thing thing in plan.Scenery.Where(thing => thing.IsAlwaysThere))
            AddThing(scene, thing);
        // Just the stall's model is placed, not AddShop, which would bring the encounter, the
        // boards and the sign with it.
        foreach (Stall stall in plan.Shops)
            scene.AddScenery(stall.Model, stall.Position, stall.Yaw);
        AddPortal(Stand(scene, "Portal", plan.RoadOut));
    }

    static void AddThing(Scene scene, Thing thing)
    {
        // The plan's spot gives the place on the ground, and the thing's own height replaces its
        // Y.
        Model model = scene.AddScenery(thing.Model, thing.Position with { Y = thing.Height }, thing.Yaw, thing.Scale);
        model.View.GivesWay &= model.View.IsStill;   // the king must not fade away while the hero talks to him
        if (!thing.IsAlwaysThere)
            Require(model, thing);
        // The table's offsets are in the model's axes, so the smoke is a child of the model and
        // not of the scene. A model that isn't in the table gets no smoke.
        if (Chimneys.TryGetValue(thing.Model, out Vector3 chimney))
            model.Child("Smoke", chimney).Add<ParticleView>().Style = ParticleStyles.Smoke;
    }

    static void AddWanderer(Scene scene, Thing creature)
    {
        NPC_Mover wanderer = scene.Create(NPC_Mover.Template(creature.Model), creature.Position);
        (wanderer.SearchRadius, wanderer.Object.Scale) = (6, new(creature.Scale));
        // The condition goes on the creature's own object, and unlike in AddThing it is added even
        // if the creature is there from the start.
        Require(wanderer.Object, creature);
    }

    static void AddShop(Scene scene, Stall stall)
    {
        // One holder carries both states of the stall. OpensAfter drives the closed story, the
        // boards and the sign alike, so all three must use the same quest, or boards and sign
        // would show together or both be missing.
        SceneObject holder = Stand(scene, $"{stall.Kind} shop", stall);
        holder.Child("Sign")
            .Add<QuestCheckEncounter>(sign => (sign.QuestName, sign.RequirementNotMetPopupName) = (stall.OpensAfter, stall.ClosedStory));
        // The cast gives the arms a common type. There is no default arm, so a new kind of shop
        // needs its own here, or building the town throws.
        holder.Create(stall.Kind switch
        {
            ShopKind.Weapons => (Template)ShopEncounter.Template,
            ShopKind.Books => BookShopEncounter.Template,
            ShopKind.Bait => BaitShopEncounter.Template,
            ShopKind.Pets => PetShopEncounter.Template,
        });
        Require(holder.AddModel("stall_boards"), new() { Until = stall.OpensAfter });
        // The sign borrows the map icon of the shop's counter, so this must come after the
        // encounter is created, and the counter must have an icon by then.
        Require(ShopSign.AddTo(holder, holder.Find<ShopCounter>()!.MapIcon!), new() { After = stall.OpensAfter });
        Contain(holder, Reach);
    }

    static void AddRoadOut(Scene scene, Spot spot)
    {
        SceneObject holder = Stand(scene, "Road out", spot);
        AddPortal(holder);
        holder.Add<QuestEntryEncounter>(road => road.MapIcon = MapTweakable.Instance.PortalIcon);
        Contain(holder, PortalReach);
    }

    /// <summary>
    /// Looks only. What makes the portal usable belongs in AddRoadOut, because the backdrop calls
    /// this too.
    /// </summary>
    static void AddPortal(SceneObject holder)
    {
        holder.AddProp("portal");
        holder.AddGlow(height: 1.5f, EncounterLooks.Azure, strength: 2, range: 5, ParticleStyles.Portal);
    }

    static void AddFishingSpot(Scene scene, Spot jetty)
    {
        const float FromMiddle = 2;
        // Half a turn makes the spot face back along the jetty. Stepping backwards from there
        // moves it 2 metres the way the jetty itself faces, so the hero's spot lies beyond the
        // middle and looks towards it. Stand has to set the rotation first, since the step uses
        // Forward.
        SceneObject holder = Stand(scene, "Fishing spot", jetty with { Turn = jetty.Turn + 180 });
        holder.Position -= holder.Forward * FromMiddle;
        holder.Create(FishingEncounter.Template).Decal!.LocalPosition = new(0, 0.1f, 0);
        holder.Add<EncounterRequirement>(rule => rule.HideUntilQuestCompleted = DungeonMain.FishingQuest);
        Contain(holder, Reach);
    }

    static void AddEvent(Scene scene, SmallEvent happening)
    {
        SceneObject holder = Stand(scene, happening.Story, happening);
        // The figure's place is an offset from the event's holder, not a place in the town, and
        // the plan's Y becomes the Z of the world.
        if (happening.Figure is { } figure)
            holder.AddModel(figure.Model, new(figure.X, figure.Height, figure.Y), figure.Turn, figure.Scale);
        // A story called "Tale" looks for "Tale_No". Without such a row the name stays empty, so a
        // refusal story is optional.
        string refusal = $"{happening.Story}_No";
        holder.Add<StoryEncounter>(story =>
        {
            story.FromSpec(new(happening.Story), holder.Create(StoryBubble.Template, at: new(0, happening.BubbleHeight, 0)));
            story.StoryNameOnNegativeResult = Array.Exists(StoryRecord.FromCSV(), row => row.Name == refusal) ? refusal : "";
        });
        // The rule from Require is extended here: the event goes once its story is completed, and
        // events planned for the same spot share a group. Two at X 3 and Y -4 both get "3, -4";
        // moving one of them even slightly takes it out of the group.
        EncounterRequirement rule = Require(holder, happening);
        (rule.HideAfterStoryCompleted, rule.MutuallyExclusiveEncounterGroupName) = (happening.Story, $"{happening.X}, {happening.Y}");
        Contain(holder, Reach);
    }

    /// <summary>
    /// With both names set, the object is there from the completion of After to the completion of
    /// Until. The rule is returned so that a caller can add to it.
    /// </summary>
    static EncounterRequirement Require(SceneObject holder, StorySpot spot) => holder.Add<EncounterRequirement>(rule =>
        (rule.HideUntilQuestCompleted, rule.HideAfterQuestCompleted, rule.AllowHideDuringScene) = (spot.After, spot.Until, true));

    static SceneObject Stand(Scene scene, string name, Spot spot)
    {
        SceneObject holder = scene.Child(name, spot.Position);
        holder.LocalRotation = spot.Rotation;
        return holder;
    }

    static void Contain(SceneObject holder, float range) => holder.Add<EncounterContainer>(container => container.AggroRange = range);
}
