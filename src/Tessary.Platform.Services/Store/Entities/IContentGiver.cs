namespace Tessary.Platform.Store.Entities;

/// <summary>Hands the player what was bought.</summary>
public interface IContentGiver
{
    void Give(IReadOnlyContent content);
}
