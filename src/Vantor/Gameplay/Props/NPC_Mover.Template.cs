using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Props;

partial class NPC_Mover
{
    const float Stroll = 1.1f;

    static readonly StateMachine Machine = new StateMachine("Locomotion").Walk("Locomotion", new("Idle", 0), new("Walk", 1.6f));

    /// <summary>A wanderer that looks like any model with the clips "Idle" and "Walk".</summary>
    public static Template<NPC_Mover> Template(string model) => new(model, wanderer =>
    {
        wanderer.Object.AddModel(model, machine: Machine);
        Agent agent = wanderer.Object.Add<Walker>().Agent;
        (agent.Speed, agent.Acceleration, agent.TurnSpeed) = (Stroll, 3, MathF.Tau);
    });
}
