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

    /// <summary>Whatever else a static field keeps <see cref="Cached{T}"/>: rooms, the town's plan, the tables of spells and pets.</summary>
    public static LoadStep Rest { get; } = new("the rest of its content", () =>
        typeof(Preload).Assembly.GetTypes().Where(type => !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(kept => kept.FieldType.IsGenericType && kept.FieldType.GetGenericTypeDefinition() == typeof(Cached<>))
            .Select(kept => kept.FieldType.GetProperty(nameof(Cached<>.Value))!.GetValue(kept.GetValue(null)))
            .ToArray(), nameof(Cached<>.Value));
}
