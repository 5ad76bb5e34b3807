namespace Tessary.Platform.Store.Entities;

/// <summary>Hands the player what he has bought.</summary>
public interface IContentGiver
{
    void Give(IReadOnlyContent content);
}
