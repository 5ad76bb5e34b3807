namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>An empty bench for the next experiment with graphs.</summary>
public sealed class GraphTest : Component
{
    public static readonly Template<GraphTest> Template = new("GraphTest", test => new SidePanel("An empty bench").ShowOn(test.Object, new Panel()));
}
