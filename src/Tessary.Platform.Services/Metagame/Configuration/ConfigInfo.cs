namespace Tessary.Platform.Metagame.Configuration;

/// <inheritdoc cref="IConfigInfo"/>
public record struct ConfigInfo(string Name, Type Type) : IConfigInfo;
