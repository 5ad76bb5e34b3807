using System.Reflection;
using System.Reflection.Emit;
using Vantor.App;

namespace Vantor.Tests;

/// <summary>Holds the order of the game's folders that docs/architecture.md describes, by reading the compiled code.</summary>
public sealed class LayerTests
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>Each may use those before it.</summary>
    static readonly string[] Order =
    [
        "GameData", "Combat", "Hero",
        "Backend", "Tessary", "Switches", "Notifications", "Audio",
        "Gameplay.Models", "Interface", "Gameplay", "LevelGenerator",
        "App",
    ];

    /// <summary>The only types that a folder may use against the order. Take one off when you can; think twice before you add one.</summary>
    static readonly (string Folder, string Types)[] Exceptions =
    [
        // The hero owns the sender of gameplay events, which reads him and names how a fight has ended.
        ("Hero", "AnalyticsSender"),
        ("Tessary", "EnemyEncounter"),

        // The one way to the platform and the server.
        ("Tessary", "Main"),
        ("Interface", "Main"),
        ("Gameplay", "Main"),

        // Screens are handed the hero and what he meets, and the map is drawn from his sight.
        ("Interface", "DungeonMain AvatarController PlayerController PetController EnemyController"),
        ("Interface", "EncounterContainer IEncounter EnemyEncounter QuestEncounter StoryEncounter PassageCheck"),
        ("Interface", "VisibilityController WorldMap MapView MapLayer MapIcon IMapSketch"),

        // A quest's popup starts its level and shows its location.
        ("Interface", "GeneratedLevelScene LevelGeneratorTweakable LocationSpec"),
    ];

    static readonly Dictionary<short, OpCode> Codes =
        typeof(OpCodes).GetFields().Select(code => (OpCode)code.GetValue(null)!).ToDictionary(code => code.Value);

    static readonly Assembly Code = typeof(VantorGame).Assembly;

    static IEnumerable<Type> Types => Code.GetTypes().Where(IsOfTheGame);

    [Fact]
    public void Every_folder_has_its_place_in_the_order() => Assert.Equal(Order.Order(), Types.Select(FolderOf).Distinct().Order());

    [Fact]
    public void A_folder_uses_only_those_before_it_and_its_named_exceptions()
    {
        ILookup<string, string> upwards = Types
            .SelectMany(user => UsedBy(user).SelectMany(PartsOf).Where(IsOfTheGame).Select(used => (User: Outermost(user), Used: Outermost(used))))
            .Where(use => Order.IndexOf(FolderOf(use.Used)) > Order.IndexOf(FolderOf(use.User))).Distinct()
            .ToLookup(use => $"{FolderOf(use.User)} uses {use.Used.Name}", use => use.User.Name);
        string[] named = [.. Exceptions.SelectMany(entry => entry.Types.Split(' '), (entry, type) => $"{entry.Folder} uses {type}")];

        string[] complaints =
        [
            .. upwards.Where(use => !named.Contains(use.Key)).Select(use => $"{use.Key}, in {string.Join(", ", use)}"),
            .. named.Where(use => !upwards.Contains(use)).Select(use => $"It is no longer true that {use}: take it off the list"),
        ];
        Assert.True(complaints.Length == 0, string.Join('\n', complaints.Order()));
    }

    static bool IsOfTheGame(Type type) => type.Assembly == Code && type.Namespace?.StartsWith("Vantor.", StringComparison.Ordinal) == true;

    static string FolderOf(Type type)
    {
        string[] folders = type.Namespace!.Split('.')[1..];
        string inner = string.Join('.', folders.Take(2));
        return Order.Contains(inner) ? inner : folders[0];
    }

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>A list of arrays of pets uses the pet.</summary>
    static IEnumerable<Type> PartsOf(Type type) =>
        type.HasElementType ? PartsOf(type.GetElementType()!)
        : type.IsGenericParameter ? []
        : type.IsConstructedGenericType ? [type.GetGenericTypeDefinition(), .. type.GenericTypeArguments.SelectMany(PartsOf)]
        : [type];

    static IEnumerable<Type> UsedBy(Type type) =>
    [
        type.BaseType ?? type,
        .. type.GetInterfaces(),
        .. type.GetMembers(Declared).SelectMany(NamedBy),
        .. type.GetMembers(Declared).OfType<MethodBase>().SelectMany(MembersInBody).SelectMany(NamedBy),
    ];

    static IEnumerable<Type> NamedBy(MemberInfo member) => member switch
    {
        Type type => [type],
        FieldInfo field => [field.DeclaringType!, field.FieldType],
        MethodInfo method => [method.DeclaringType!, method.ReturnType, .. method.GetGenericArguments(), .. ParametersOf(method)],
        ConstructorInfo constructor => [constructor.DeclaringType!, .. ParametersOf(constructor)],
        _ => [],
    };

    static IEnumerable<Type> ParametersOf(MethodBase method) => method.GetParameters().Select(parameter => parameter.ParameterType);

    /// <summary>Constants aren't among them: the compiler leaves only their values.</summary>
    static IEnumerable<MemberInfo> MembersInBody(MethodBase method)
    {
        byte[] body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        Type[] ofType = method.DeclaringType!.GetGenericArguments(), ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : [];
        for (int at = 0; at < body.Length;)
        {
            OpCode code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            at += code.Size;
            if (code.OperandType is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineType or OperandType.InlineTok)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(body, at), ofType, ofMethod)!;
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(body, at)),
                _ => 4,
            };
        }
    }
}
