/*
 * Describes one deployment of the server as an unchanging value and keeps it in the game's
 * preferences. Construction settles the platform environment from the type, and only a custom type
 * takes the one it is given. Loading and saving build their keys in the same way, so what was
 * saved under a type is found again by asking for that type.
 */
using Tessary.Platform;

namespace CorvaneCore.Backend;

/// <summary>Where one deployment of the server is found. Only a custom one is free to choose its platform environment.</summary>
public readonly record struct Environment(EnvironmentType Type, string Url, int Port, string Stack, string? CertificateName = null)
{
    public Environment(
        EnvironmentType type, PlatformEnvironment tessaryEnvironment, string url, int port, string stack, string? certificateName = null)
        : this(type, url, port, stack, certificateName) =>
        TessaryEnvironment = type == EnvironmentType.Custom ? tessaryEnvironment : type.TessaryEnvironment();

    /// <summary>
    /// Without an init accessor, a with expression can't change the type and leave
    /// TessaryEnvironment at the old type's value. With goes through the constructor instead.
    /// </summary>
    public EnvironmentType Type { get; } = Type;
    public PlatformEnvironment TessaryEnvironment { get; } = Type.TessaryEnvironment();

    static Preferences Store => Game.Current.Preferences;

    /// <summary>
    /// Missing entries get the defaults given here. An empty certificate name, which is how saving
    /// writes null, comes back as null.
    /// </summary>
    public static Environment LoadFromPlayerPrefs(EnvironmentType type) => new(
        type,
        StoredEnum.Read<PlatformEnvironment>(Key(type, "tessaryEnvironment")) ?? PlatformEnvironment.Development,
        Store.Text(Key(type, "url"), "localhost"),
        (int)Store.Number(Key(type, "port"), 3250),
        Store.Text(Key(type, "stack"), "devstack"),
        Store.Text(Key(type, "certificateName")) is { Length: > 0 } certificate ? certificate : null);

    /// <summary>
    /// Null keeps the present value. The constructor applies its rule again: a custom deployment on
    /// Staging that becomes Production also gets the platform's Production.
    /// </summary>
    public Environment With(
        EnvironmentType? type = null, PlatformEnvironment? tessaryEnvironment = null,
        string? url = null, int? port = null, string? stack = null, string? certificateName = null) =>
        new(type ?? Type, tessaryEnvironment ?? TessaryEnvironment, url ?? Url, port ?? Port, stack ?? Stack, certificateName ?? CertificateName);

    public void SaveToPlayerPrefs()
    {
        Store.Set(Key(Type, "tessaryEnvironment"), TessaryEnvironment.ToString());
        Store.Set(Key(Type, "url"), Url);
        Store.Set(Key(Type, "port"), Port);
        Store.Set(Key(Type, "stack"), Stack);
        Store.Set(Key(Type, "certificateName"), CertificateName ?? "");
        Store.Save();
    }

    public override string ToString() =>
        $"Type: {Type}, TessaryEnvironment: {TessaryEnvironment}, Url: {Url}, Port: {Port}, Stack: {Stack}, CertificateName: {CertificateName}";

    /// <summary>
    /// Gives metagame.Custom.port, for example. Renaming a member of the enumeration therefore
    /// loses the values stored under it.
    /// </summary>
    static string Key(EnvironmentType type, string member) => $"metagame.{type}.{member}";
}
