namespace Vantor.Prototypes;

/// <summary>One screen, creature or place that opens alone, to be looked at: <c>./play --scene NAME</c>.</summary>
public sealed record TestScene(string Name, Action<Scene> Build);
