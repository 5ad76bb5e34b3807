namespace Vantor.Prototypes;

/// <summary>The scenes of one topic.</summary>
public sealed record TestSceneGroup(string Topic, IEnumerable<TestScene> Scenes)
{
    const int Columns = 4, ColumnWidth = 28;

    /// <summary>As <c>./play --scenes</c> shows it: the topic, and the names in columns below.</summary>
    public override string ToString()
    {
        IEnumerable<string[]> rows = Scenes.Select(scene => $"  {scene.Name}".PadRight(ColumnWidth)).Chunk(Columns);
        return string.Join(Environment.NewLine, [Topic, .. rows.Select(row => string.Concat(row).TrimEnd()), ""]);
    }
}
