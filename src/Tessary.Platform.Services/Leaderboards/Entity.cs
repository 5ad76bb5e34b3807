namespace Tessary.Platform.Leaderboards;

/// <summary>One place on a leaderboard. Its fields are spelled as the service spells them.</summary>
public record struct Entity(string id, long score, int rank)
{
    public static implicit operator Entity<object>(Entity entity) => new(entity.id, entity.score, entity.rank, new object());
}
