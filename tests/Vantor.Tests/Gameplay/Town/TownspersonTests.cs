/*
 * Checks how the townspeople move and speak, by comparing each living Townsperson with the Person
 * of the same name in TownPlan. A test enters the town at a quest, which settles who the giver is,
 * places the hero or others by hand, lets game time run and then reads positions, activities and
 * the small talk label. The plan of a person is itself a Spot, his post, and its Round holds the
 * other stops.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Town;
using Vantor.Gameplay.Town.Plan;
using Vantor.Gameplay.Triggers;
using Vantor.Prototypes;

namespace Vantor.Tests.Gameplay.Town;

public sealed class TownspersonTests
{
    [Fact]
    public void People_work_go_their_rounds_and_chat_while_the_giver_beckons()
    {
        using var town = TownVisit.At("Quest_Bram_010");
        // A coarse step keeps the three simulated minutes cheap.
        town.Game.Step = 0.05f;
        Townsperson bram = Named(town, "Bram");
        Townsperson[] others = [.. town.People.Except([bram])];
        HashSet<Spot> visited = [];
        HashSet<Doing> seen = [];

        // Looks once a second and gathers in sets, because no single moment shows all activities
        // or stops. Only the giver is held to the same place and clip in each second.
        for (int second = 0; second < 180; second++)
        {
            town.Game.Run(seconds: 1);
            seen.UnionWith(others.Select(person => person.Activity));
            visited.UnionWith(others.SelectMany(person => PlanOf(person).Round.Where(stop => IsAt(person, stop))));
            Assert.True(IsAt(bram, PlanOf(bram)));
            Assert.Equal("Talk", bram.Object.Find<Animator>()!.Clip.Name);
        }

        // Equality demands that each value of Doing was seen, so a new value needs somebody in the
        // town who does it.
        Assert.Equal(Enum.GetValues<Doing>(), seen.Order());
        Assert.Empty(others.SelectMany(person => PlanOf(person).Round).Except(visited));
    }

    [Fact]
    public void Whoever_has_the_next_quest_hurries_back_to_his_post()
    {
        using var town = TownVisit.At("Quest_Fisherman_010");
        // The quest must be in the log before it has progress, and setting taskCompleted spares
        // the test a dungeon.
        town.Hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>("Quest_Fisherman_010"), true);
        Townsperson pell = Named(town, "Pell"), ebb = Named(town, "Fisherman");
        ebb.Quest!.ProgressOf(town.Hero)!.taskCompleted = true;
        town.Visit(ebb);
        // Waits with the popup still open until Pell is at his second stop; otherwise he might be
        // at his post already and the return would prove nothing.
        town.Game.RunUntil(() => IsAt(pell, PlanOf(pell).Round[1]), atMost: 120);

        // Answering hands in the quest, which makes Pell the next giver. He then has 7 seconds to
        // get home.
        town.AnswerAll(Key.Enter);
        town.Game.Run(seconds: 7);

        Assert.Equal("Quest_Pell_010", pell.Quest?.QuestId);
        Assert.True(IsAt(pell, PlanOf(pell)));
        Assert.Null(ebb.Quest);
    }

    [Fact]
    public void Somebody_without_a_quest_has_a_word_for_a_hero_who_stops()
    {
        using var town = TownVisit.At("Quest_Bram_010");
        Townsperson sorenza = Named(town, "Sorenza");

        town.Avatar.SetPosition(sorenza.Position + (sorenza.Object.Forward * 1.5f));
        town.Game.Run(seconds: 1);
        Assert.Contains(WordsOf(sorenza), PlanOf(sorenza).SmallTalk);

        // Moving the hero to the start of the town must silence her within a second.
        town.Avatar.SetPosition(TownPlan.Instance.Start.Position);
        town.Game.Run(seconds: 1);
        Assert.Null(WordsOf(sorenza));
    }

    [Theory]
    [InlineData(0, 1.5f)]
    [InlineData(-0.8f, 1)]
    [InlineData(0.8f, 1)]
    public void Small_talk_does_not_hide_the_hero_who_stands_behind_the_speaker(float aside, float behind)
    {
        using var town = TownVisit.At("Quest_Bram_010");
        Townsperson sorenza = Named(town, "Sorenza");

        // The offset is along the world's axes, not the way she faces.
        town.Avatar.SetPosition(sorenza.Position + new Vector3(aside, 0, behind));
        town.Game.Run(seconds: 1);

        Box words = SmallTalkOf(sorenza)!.BoxOnScreen;
        // Looks only at the width of the overlap, and lets up to 1 pass. SmallTalkOf must not be
        // null here, so silence fails the test as well.
        Assert.InRange(words.Overlap(town.Avatar.BodyOnScreen!.Value).Size.X, 0, 1);
    }

    [Fact]
    public void Two_who_meet_the_hero_together_do_not_speak_at_once()
    {
        using var town = TownVisit.At("Quest_Bram_010");
        Townsperson sorenza = Named(town, "Sorenza"), nettie = Named(town, "Nettie");

        // Puts Nettie 1 and the hero 1.5 in front of Sorenza, so that both have him close by.
        nettie.Position = sorenza.Position + sorenza.Object.Forward;
        town.Avatar.SetPosition(sorenza.Position + (sorenza.Object.Forward * 1.5f));
        town.Game.Run(seconds: 0.5f);

        // Silence fails too: exactly one of them must speak.
        Assert.Single([WordsOf(sorenza), WordsOf(nettie)], words => words != null);
    }

    [Fact]
    public void After_a_quest_is_taken_nobody_talks_into_the_news_or_into_another()
    {
        using var town = TownVisit.At("Quest_Nettie_010");
        Townsperson nettie = Named(town, "Nettie");
        town.Visit(nettie);
        Townsperson[] passersBy = [Named(town, "Sorenza"), Named(town, "Pell")];
        town.AnswerAll(Key.Enter);
        List<(double Time, int Speakers)> heard = [];

        // Samples each frame, since two speakers might overlap for a moment only.
        for (double start = Time.Elapsed; Time.Elapsed < start + 15; town.Game.RunFrame())
        {
            // Set beside the hero again in each frame, at -1.5 and +1.5, so that neither walks off
            // on his round.
            foreach ((int side, Townsperson person) in passersBy.Index())
                person.Position = town.Avatar.Position + new Vector3((3 * side) - 1.5f, 0, 0);
            heard.Add((Time.Elapsed - start, town.People.Count(person => WordsOf(person) != null)));
        }

        // Nobody may speak in the first 2 seconds. The next check wants a maximum of exactly 1, so
        // somebody must speak later, but never two at once.
        Assert.Equal(0, heard.Where(moment => moment.Time < 2).Max(moment => moment.Speakers));
        Assert.Equal(1, heard.Max(moment => moment.Speakers));
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(0.9f)]
    [InlineData(1)]
    public void People_keep_clear_of_a_pet_that_stands_on_their_way(float shareOfTheWay)
    {
        using var town = TownVisit.At("Quest_Nettie_010");
        new SampleHero { Pet = PetType.Tiger }.Apply();
        // The town is loaded again after the hero has changed, so that the tiger is in it.
        town.ComeHome();
        Townsperson bram = Named(town, "Bram");
        PetController tiger = town.Game.World.Find<PetController>()!;
        // A share of 1 puts the tiger right on Bram's first stop, the smaller ones on the straight
        // line to it.
        tiger.SetPosition(Vector3.Lerp(PlanOf(bram).Position, PlanOf(bram).Round[0].Position, shareOfTheWay));
        town.Avatar.SetPosition(tiger.Position + new Vector3(2, 0, 2));
        float nearest = float.MaxValue;

        for (int frame = 0; frame < 60 * 45; frame++)
        {
            town.Game.RunFrame();
            nearest = MathF.Min(nearest, Vector3.Distance(bram.Position, tiger.Position));
        }

        // The lower bound keeps him from walking through the tiger; the upper one proves that he
        // came by at all.
        Assert.InRange(nearest, 1.25f, 2.5f);   // the tiger is two metres long
    }

    [Fact]
    public void Nobody_pushes_into_a_hero_who_stands_in_his_place()
    {
        using var town = TownVisit.At("Quest_Bram_010");
        town.Game.Step = 0.05f;
        Townsperson wick = Named(town, "Wick");
        Spot[] round = PlanOf(wick).Round;
        town.Avatar.SetPosition(round[0].Position);

        // Wick can't reach his stop, so the test waits until he is near it rather than on it.
        town.Game.RunUntil(() => Vector3.Distance(wick.Position, round[0].Position) < 2.2f, atMost: 60);
        town.Game.Run(seconds: 8);   // his word for the hero is said, and his stay not yet over

        Assert.InRange(Vector3.Distance(wick.Position, town.Avatar.Position), 1.5f, 2.2f);
    }

    [Fact]
    public void A_passer_by_does_not_interrupt_a_giver()
    {
        using var town = TownVisit.At("Quest_Bram_010");
        Townsperson bram = Named(town, "Bram"), sorenza = Named(town, "Sorenza");

        // Sorenza is 1.5 from the hero and Bram 2.3, so she must keep quiet although she is the
        // nearer one.
        town.Avatar.SetPosition(bram.Position + (bram.Object.Forward * 2.3f));
        sorenza.Position = town.Avatar.Position + (bram.Object.Forward * 1.5f);
        town.Game.Run(seconds: 0.5f);

        Assert.Null(WordsOf(sorenza));
    }

    [Fact]
    public void The_life_of_the_town_makes_no_steady_garbage()
    {
        using var town = TownVisit.At("Quest_Nettie_050");
        // A minute of warming up keeps first-time allocations out of the count.
        town.Game.Run(seconds: 60);
        int litteringFrames = 0;

        // Counts frames that allocate, not bytes: 20 of 600 may do so.
        for (int frame = 0; frame < 600; frame++)
            litteringFrames += Garbage.BytesOf(town.Game.RunFrame) > 0 ? 1 : 0;

        Assert.InRange(litteringFrames, 0, 20);   // somebody may find a new way or start to speak
    }

    static string? WordsOf(Townsperson person) => SmallTalkOf(person)?.Text;

    /// <summary>
    /// Null while the person is silent, as the label is looked for below the object of his
    /// ProximityInfo.
    /// </summary>
    static Label? SmallTalkOf(Townsperson person) => person.Object.Find<ProximityInfo>()!.Object.Find<Label>();

    static Townsperson Named(TownVisit town, string name) => town.People.Single(person => person.Object.Name == name);

    static Person PlanOf(Townsperson person) => TownPlan.Instance.People.Single(plan => plan.Name == person.Object.Name);

    static bool IsAt(Townsperson person, Spot spot) => Vector3.Distance(person.Position, spot.Position) < 0.7f;
}
