/*
 * Builds a template for each enemy and formation and lists them by path. The look table is the
 * source for the enemies: its key is both the end of the path and the id that goes to
 * EnemyController.Template. The places of a formation come from Formations.json, read through a
 * cache. Static members are initialised from top to bottom, so whatever All draws on has to stay
 * above it.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights.Presentation;

namespace Vantor.Gameplay.Enemies;

/// <summary>The templates below "Monsters/": every enemy by its model, and the formations in which groups stand.</summary>
public static class MonsterTemplates
{
    static readonly EnemyLook Armed = new("AttackSword", "sword_swing", IsArmoured: true);
    static readonly EnemyLook Biting = new("Attack", "bite");
    static readonly EnemyLook Heavy = new("AttackSword", "heavy_swing");
    static readonly Template<Projectile> GreenBolt = Projectile.Template("bolt_green", glow: Colour.Parse("#70ff80"));

    internal static readonly IReadOnlyDictionary<string, EnemyLook> Looks = new Dictionary<string, EnemyLook>
    {
        ["skeleton"] = Armed,
        ["best_man"] = Armed,
        ["ghoul"] = Heavy,
        ["crypt_king"] = new("AttackSword", "heavy_swing", IsArmoured: true, IsBoss: true),
        ["treant"] = Heavy,
        ["bat"] = Biting,
        ["slime"] = Biting,
        ["spider"] = Biting,
        ["wolf"] = Biting,
        ["bridesmaid"] = Biting,
        ["bone_archer"] = new("AttackBow", "bow", Projectile.Template("arrow"), IsArmoured: true),
        ["goblin"] = new("AttackBow", "bow", Projectile.Template("pine_cone")),
        ["cultist"] = new("AttackStaff", "bolt", Projectile.Template("bolt_red", glow: Colour.Parse("#ff5040"))),
        ["briar_queen"] = new("AttackStaff", "bolt", GreenBolt, IsBoss: true),
        ["wisp"] = new("Attack", "bolt", GreenBolt),
    };

    /// <summary>
    /// Each name must be a key in Formations.json, or the lookup in Formation throws. A key that
    /// isn't listed here gets no template.
    /// </summary>
    static readonly string[] FormationNames = ["Random", "AssaultAndRanged", "CircleWithTank", "SwarmAhead"];

    /// <summary>
    /// The converter lets the file give a PreferredFunction by its name in quotes as well as by
    /// number.
    /// </summary>
    static readonly JsonSerializerOptions Json = new(JsonSerializerOptions.Web) { Converters = { new JsonStringEnumConverter() } };

    static readonly Cached<Dictionary<string, Slot[]>> Formations =
        new(() => Game.Current.Assets.Json<Dictionary<string, Slot[]>>("Formations.json", Json));

    public static IReadOnlyDictionary<string, Template> All { get; } = new Dictionary<string, Template>(
    [
        .. Looks.Select(look => Named($"Monsters/{look.Key}", EnemyController.Template(look.Key, look.Value))),
        .. FormationNames.Select(name => Named($"Monsters/Formations/{name}", Formation(name))),
    ]);

    static KeyValuePair<string, Template> Named(string path, Template template) => new(path, template);

    static Template<EnemyFormation> Formation(string name) => new(name, formation =>
    {
        foreach (Slot slot in Formations.Value[name])
        {
            SceneObject place = formation.Object.Child("Slot", at: new(slot.X, 0, slot.Z));
            if (slot.PreferredFunction is { } function)
                place.Add<EnemyFormationPosition>().PreferredFunction = function;
        }
    });

    /// <summary>
    /// One place in a formation: X 2 and Z -1 put it at (2, 0, -1). With PreferredFunction null the
    /// place gets no EnemyFormationPosition, and so carries no preference.
    /// </summary>
    sealed record Slot(float X, float Z, EnemyRecord.EnemyFunction? PreferredFunction);
}
