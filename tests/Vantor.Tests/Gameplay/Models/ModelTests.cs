/*
 * Checks models, effects, the gate, lines of sight and clip sounds in the hall that HallTest sets
 * up. The first two tests go through the whole catalogue, so a new model or effect is covered
 * without a change here.
 */
using Vantor.Gameplay.Models;
using Vantor.Tests.Gameplay.Avatars;

namespace Vantor.Tests.Gameplay.Models;

public class ModelTests : HallTest
{
    Ground Ground => Hall.Scene.Get<Ground>()!;

    [Fact]
    public void Every_model_has_its_file_and_can_stand_in_a_scene()
    {
        foreach (string name in ModelInfo.Names)
        {
            Assert.True(Game.Assets.Has($"models/{name}.glb"), name);
            Hall.Scene.AddProp(name);
        }

        Game.Run(seconds: 0.1f);
    }

    [Fact]
    public void Every_effect_plays_and_removes_itself()
    {
        // Reads the static properties of Effects by reflection; one of another type would make the
        // cast throw.
        foreach (Template<Effect> effect in typeof(Effects).GetProperties().Select(property => property.GetValue(null)).Cast<Template<Effect>>())
            Hero.Object.Spawn(effect, Vector3.Zero);

        // Sets the limit for an effect's life: one that lasts longer fails the test.
        Game.Run(seconds: 3.1f);

        Assert.Empty(Hall.Scene.FindAll<Effect>());
    }

    [Fact]
    public void An_open_gate_lets_through_in_its_middle_only()
    {
        Model gate = Hall.Scene.AddProp("crypt_gate_sun", at: new(4, 0, 0), turn: 90);
        // The closed gate must block this very line, or the check after opening would prove
        // nothing.
        Assert.False(Ground.Mesh.CanWalkStraight(new(2, 0, 0), new(6, 0, 0), out _));

        Game.RunUntilDone(gate.Open(Token), atMost: 2);

        Assert.True(Ground.Mesh.CanWalkStraight(new(2, 0, 0), new(6, 0, 0), out _));
        // Two units to the side the same walk meets the gate's frame.
        Assert.False(Ground.Mesh.CanWalkStraight(new(2, 0, 2), new(6, 0, 2), out _));
    }

    [Theory]
    [InlineData("crypt_wall_low", false)]
    [InlineData("barrel", true)]
    public void A_low_wall_blocks_sight_though_one_sees_over_props_of_its_height(string model, bool isSeen)
    {
        // Stands between the eye at the hero and the point five units ahead.
        Hall.Scene.AddScenery(model, at: new(0, 0, -2));
        Ground.Eye = Hero.Object;

        Game.RunFrame();

        Assert.Equal(isSeen, Ground.Sight.Sees(new(0, 0, -5)));
    }

    [Fact]
    public void A_clips_moment_calls_its_listeners_and_then_sounds()
    {
        Model figure = Hall.Scene.AddModel("hero", machine: new("Bash"));
        CharacterAnimationEventHandler events = figure.Add<CharacterAnimationEventHandler>();
        events.SetAudioEvents(new() { BashAudioEvent = "bash" });
        // The listener swaps the sound while the moment is being handled. Hearing "gate" proves
        // that the sound is looked up after the listeners; "bash" would mean before.
        events.OnBash += () => events.SetAudioEvents(new() { BashAudioEvent = "gate" });

        Game.RunUntil(() => Game.Sounds.Started.Count > 0, atMost: 1);

        Assert.Equal("gate", Assert.Single(Game.Sounds.Started).Name);
    }
}
