namespace Tessary.Platform.Metagame;

/// <summary>The documents that a game wants, in the order in which it named them.</summary>
public interface IConfigurationPool
{
    /// <summary>One whose name is taken replaces the earlier one, with a warning.</summary>
    void AddConfigs(params IConfigInfo[] configInfos);

    IConfigInfo[] AllConfigInfos();
}
