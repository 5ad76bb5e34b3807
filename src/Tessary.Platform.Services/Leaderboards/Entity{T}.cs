using System.Text.Json.Serialization;

namespace Tessary.Platform.Leaderboards;

/// <summary>One place on a leaderboard, with what the game has attached to it. Entities sort by their ids, not by their ranks.</summary>
public record struct Entity<T>(string id, long score, int rank, [property: JsonConverter(typeof(NullAsDefault))] T? metadata)
    : IComparable<Entity<T>>
{
    public static implicit operator Entity(Entity<T> entity) => new(entity.id, entity.score, entity.rank);

    /// <exception cref="InvalidCastException">The metadata is of another type.</exception>
    public static implicit operator Entity<T>(Entity<object> entity) =>
        new(entity.id, entity.score, entity.rank, entity.metadata is null ? default : (T)entity.metadata);

    public readonly int CompareTo(Entity<T> other) => string.CompareOrdinal(id, other.id);
}
