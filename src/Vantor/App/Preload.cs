using System.Reflection;
using Vantor.GameData;
using Vantor.Gameplay;
using Vantor.Hero.Saving;
using Vantor.LevelGenerator;

namespace Vantor.App;

/// <summary>The content that is read behind the loading screen, so that nothing stutters in play.</summary>
public static class Preload
{
    public static IReadOnlyList<LoadStep> Tuning { get; } =
    [
        .. RuleContent.Tuning
            .Append(new(nameof(LevelGeneratorTweakable), () => LevelGeneratorTweakable.Instance, nameof(LevelGeneratorTweakable.Instance)))
            .Append(new(nameof(Prefabs), () => Prefabs.Instance, nameof(Prefabs.Instance)))
            .OrderBy(step => step.Name, StringComparer.Ordinal),
    ];

    public static IReadOnlyList<LoadStep> Tables => RuleContent.Tables;

    /// <summary>
    /// Whatever else a static field keeps <see cref="Cached{T}"/>: rooms, the town's plan, the tables of spells and pets.
    /// They are looked for as they are asked for, since the search takes its time too.
    /// </summary>
    public static IEnumerable<LoadStep> Rest =>
        from type in typeof(Preload).Assembly.GetTypes()
        where !type.ContainsGenericParameters
        from kept in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        where kept.FieldType.IsGenericType && kept.FieldType.GetGenericTypeDefinition() == typeof(Cached<>)
        let value = kept.FieldType.GetProperty(nameof(Cached<>.Value))!
        select new LoadStep(type.Name, () => value.GetValue(kept.GetValue(null))!, value.Name);
}
