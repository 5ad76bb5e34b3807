using System.Text.Json;
using System.Text.Json.Serialization;
using Tessary.Platform.Desktop;
using Tessary.Platform.Device;

namespace KVR.Modules;

/// <summary>Data of this library that ships with a game, as a JSON file that is named after its class.</summary>
public abstract class ModuleData
{
    /// <summary>"Assets" is the game's content.</summary>
    public const string ModuleDataRootPath = "Assets/KVR/Resources/";

    static readonly JsonSerializerOptions Format = new(JsonSerializerOptions.Web) { Converters = { new JsonStringEnumConverter<PlatformType>() } };

    [JsonIgnore]
    public virtual ModuleData? ConfigObject => null;

    /// <summary>Reads the file anew. On a phone, one that is made for its system comes first.</summary>
    protected static T? Load<T>() where T : ModuleData
    {
        Assets assets = Game.Current.Assets;
        string name = ModuleDataRootPath["Assets/".Length..] + typeof(T).Name;
        PlatformType system = DesktopLayer.Current.Platform.System.Platform;
        string suffix = system switch { PlatformType.Android => "_Android", PlatformType.iOS => "_iOS", _ => "" };
        string[] paths = [$"{name}{suffix}.json", $"{name}.json"];
        return paths.FirstOrDefault(assets.Has) is { } path ? assets.Json<T>(path, Format) : null;
    }
}
