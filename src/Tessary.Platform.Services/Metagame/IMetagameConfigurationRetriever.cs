namespace Tessary.Platform.Metagame;

/// <summary>A part of a game that needs documents from the server.</summary>
public interface IMetagameConfigurationRetriever
{
    void AddConfigsToRetrieve(params IConfigInfo[] configInfos);

    IConfigInfo[] ConfigsToRetrieve();
}
