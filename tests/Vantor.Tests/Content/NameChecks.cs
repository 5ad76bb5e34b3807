/*
 * Compares the names used in clips, source code and prefab tables with what the game can really
 * play or build. For sounds and motions, NamesInCode reads the C# sources beside the assets
 * folder, cuts out the calls with one pattern and takes the quoted words from them with Quoted, so
 * these tests need the source tree on disk. Each test opens a headless game of its own and
 * disposes of it at the end.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Gameplay.Models;
using Vantor.Interface.Kit;
using Vantor.Prototypes;

namespace Vantor.Tests.Content;

/// <summary>Clips, motions, sounds and templates are asked for by name, some of them only late in a run. Here all are asked for at once.</summary>
public sealed partial class NameChecks
{
    [Fact]
    public void Every_clip_passes_each_of_its_moments_once()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        // ToList is needed because Play adds a model to the scene. Left lazy, each later use of
        // plays would add all the models again, with empty lists of what they heard.
        var plays = ModelInfo.Names.Select(ModelInfo.Of).SelectMany(model => model.Clips.Values, Play).ToList();

        // The longest clip sets the time, and the extra 0.1 seconds lets moments at its very end
        // pass.
        game.Run(seconds: plays.Max(play => play.Clip.Seconds) + 0.1f);

        // Shorter looping clips start over during the run and are heard again, so just the first
        // round is compared, order included. A loop with 2 moments that was heard 6 times is
        // judged by its first 2.
        Assert.All(plays, play => Assert.Equal(play.Clip.Events.Select(moment => moment.Name), play.Heard.Take(play.Clip.Events.Count)));
        // A clip that does not loop must not pass any moment a second time, so here the full count
        // has to match.
        Assert.All(plays.Where(play => !play.Clip.Loops), play => Assert.Equal(play.Clip.Events.Count, play.Heard.Count));

        (string Model, Clip Clip, List<string> Heard) Play(ModelInfo model, Clip clip)
        {
            // Still empty when Play returns; the animator fills this same list while the game
            // runs.
            List<string> heard = [];
            game.Scenes.Current.AddModel(model.Name, machine: new(clip.Name)).Animator.Passed += heard.Add;
            return (model.Name, clip, heard);
        }
    }

    /// <summary>
    /// Needs are parted by spaces. "Hit" asks for a clip, "Attack:Hit" for a moment within a clip,
    /// and a repeated need for that many moments: the dragon's Return must have exactly two called
    /// End.
    /// </summary>
    [Theory]
    [InlineData("hero", "Sprint Cast Hit Escape Teleport Fish Gather Bash:Bash")]
    [InlineData("tiger", "Hit Return Attack:Hit Attack:AttackEnd Leap:AttackEnd OutOfCage:End Death:Death")]
    [InlineData("dragon", "Hit Return:End Return:End Attack:CastPassiveSkill Cast:Hit OutOfCage:End Death:Death")]
    [InlineData("phoenix", "Hit Rebirth:End Attack:CastPassiveSkill Cast:Hit OutOfCage:End Death:Death")]
    public void Hero_and_pets_have_the_clips_and_moments_that_they_wait_for(string model, string wanted)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);

        foreach ((string need, int times) in wanted.Split(' ').CountBy(need => need))
        {
            string[] names = need.Split(':');
            // On a dictionary, Assert.Contains looks up the key and returns its value, or fails.
            Clip clip = Assert.Contains(names[0], ModelInfo.Of(model).Clips);
            // Just the needs with a colon come in here. Their clip must also not loop, while a
            // clip named alone may.
            if (names is [_, string moment])
                Assert.Equal((need, times, false), (need, clip.Events.Count(each => each.Name == moment), clip.Loops));
        }
    }

    [Theory]
    [InlineData("dragon")]
    [InlineData("phoenix")]
    public void A_pets_spell_lands_before_the_fight_goes_on(string pet)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);

        // Single throws if the clip has no such moment or more than one.
        Assert.InRange(ModelInfo.Of(pet).Clips["Cast"].Events.Single(moment => moment.Name == "Hit").Time, 0, 0.8f);
    }

    [Fact]
    public void Every_sound_that_the_code_names_is_an_audio_event()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        // The pets' sound names are put together from the enum, Tiger giving "pet_tiger", because
        // the pattern finds none but names written out in full.
        string[] sounds = [.. NamesInCode(game, SoundInCode()), .. Enum.GetNames<PetType>().Select(pet => $"pet_{pet}".ToLowerInvariant())];

        // Guards the next check: if the pattern found nothing, an empty list would pass it.
        Assert.Contains("SkillCheckFail", sounds);
        Assert.Empty(sounds.Except(AudioEventMapping.All.Keys));
    }

    [Fact]
    public void Every_motion_that_the_code_names_is_known_and_every_known_one_plays_to_its_end()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        string[] motions = NamesInCode(game, MotionInCode());
        Panel screen = game.Scenes.Current.Put(new Panel()).OnCanvas(CanvasOrder.Hud);

        Assert.Contains("LevelStartBannerDisappear", motions);
        Assert.Empty(motions.Except(Motions.Names));
        // Every motion gets a panel of its own, so they play side by side and the limit holds for
        // the slowest one, not for their sum.
        game.RunUntilDone(Frame.WhenAll(Motions.Names.Select(name => screen.Put(new Panel()).PlayMotion(name))), atMost: 2);
    }

    [Fact]
    public void Every_template_can_be_built()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        Template[] templates = [.. TemplatesOf(Prefabs.Instance), .. TemplatesOf(Prefabs.Instance.Fishing), .. game.Templates.Values];

        // The player controllers are a list, so this also proves that templates within lists are
        // gathered.
        Assert.Contains(Prefabs.Instance.PlayerControllers[^1], templates);
        Assert.All(templates, template => Assert.NotEmpty(template.BuildObject().Components));

        // A null property throws with its name. A single template becomes a list of one, a
        // sequence is flattened, and a value of another type adds nothing.
        static IEnumerable<Template> TemplatesOf(object owner) => owner.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Select(property => property.GetValue(owner) ?? throw new InvalidOperationException($"{property.Name} is missing."))
            .SelectMany(value => value is Template one ? [one] : value as IEnumerable<Template> ?? []);
    }

    /// <summary>The texts in quotes within what a pattern finds in the game's code.</summary>
    static string[] NamesInCode(Game game, Regex pattern) =>
    [
        .. Directory.EnumerateFiles(Path.Combine(game.Assets.Folder, "..", "src", "Vantor"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => pattern.Matches(File.ReadAllText(file)))
            .SelectMany(use => Quoted().Matches(use.Value), (_, name) => name.Groups[1].Value)
            .Distinct(),
    ];

    /// <summary>
    /// The first half stops at a comma, so it covers the first argument with both arms of a choice:
    /// HandleAudioEvent(won ? "A" : "B") yields A and B. It also stops at $, which keeps
    /// interpolated names out.
    /// </summary>
    [GeneratedRegex("""HandleAudioEvent\([^,;$]*|(?:Sound|AudioEvent) (?:=|=>) "\w+"(?=[,; ])""")]
    private static partial Regex SoundInCode();

    /// <summary>
    /// Unlike the sound pattern this one runs past commas, so each name in a list of motions is
    /// found, up to the first closing bracket or semicolon.
    /// </summary>
    [GeneratedRegex("""(?:PlayMotion|AddMotions)\([^);]*|"\w+Animation"(?=[,;])""")]
    private static partial Regex MotionInCode();

    /// <summary>
    /// Just letters, digits and underscores count, so a quoted text with spaces or slashes is no
    /// name. Group 1 is the word without its quotes.
    /// </summary>
    [GeneratedRegex("\"(\\w+)\"")]
    private static partial Regex Quoted();
}
