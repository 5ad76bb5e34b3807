using System.Text;
using System.Text.Json;
using Tessary.Persistency;
using Tessary.Platform.Shared;
using Tessary.Platform.Telemetry;

namespace Tessary.Platform.Leaderboards;

/// <summary>Keeps the answers in memory and, whole, in one file. Their age counts only at the start, when the old ones are dropped.</summary>
sealed class LumeqCache : ILumeqCache
{
    const string TopNMembers = "TopNMembers";
    const string MemberScoreAndRank = "MemberScoreAndRank";
    const string MembersAroundMember = "MembersAroundMember";
    const string MultipleMembersScoreAndRank = "MultipleMembersScoreAndRank";
    const int TtlHours = 12;

    readonly TimeProvider _clock = Game.Current.Clock;
    readonly IFilePersistency _file;
    readonly Dictionary<int, LumeqCacheData> _cache = [];

    public LumeqCache(IFilePersistency file, IPlatformTelemetry telemetry)
    {
        _file = file;
        ICounter valid = CounterOf("valid"), expired = CounterOf("expired");
        DateTime cutoff = Now.AddHours(-TtlHours);
        foreach ((int key, LumeqCacheData entry) in file.Read<Dictionary<int, LumeqCacheData>>() ?? [])
        {
            bool isValid = entry.WriteTime >= cutoff;
            (isValid ? valid : expired).Add(1);
            if (isValid && CanBeWritten(entry))
                _cache[key] = entry;
        }

        try
        {
            Save();
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))   // a cache is no reason not to start
        {
            Log.Warning($"The leaderboard cache can't be written: {error.Message}");
        }

        ICounter CounterOf(string hits) =>
            telemetry.Metrics.CreateCounter($"tessary.platform.sdk.leaderboards.cache_hits_{hits}", $"Leaderboards SDK {hits} cache hits", "");
    }

    DateTime Now => _clock.GetUtcNow().UtcDateTime;

    public void CacheMemberScoreAndRank<T>(string leaderboardId, Entity<T> entity) =>
        Store(GetKey<T>(MemberScoreAndRank, leaderboardId, [entity.id]), [entity]);

    public void CacheMultipleMembersScoreAndRank<T>(string leaderboardId, Entity<T>[] entities) =>
        Store(GetKey<T>(MultipleMembersScoreAndRank, leaderboardId, entities.Select(entity => entity.id)), entities);

    public void CacheMembersAroundMember<T>(string leaderboardId, string entityId, int pageSize, Entity<T>[] entities) =>
        Store(GetKey<T>(MembersAroundMember, leaderboardId, [entityId, $"{pageSize}"]), entities);

    public void CacheTopNMembers<T>(string leaderboardId, int pageSize, Entity<T>[] entities) =>
        Store(GetKey<T>(TopNMembers, leaderboardId, [$"{pageSize}"]), entities);

    public bool TryGetMemberScoreAndRank<T>(string leaderboardId, string entityId, out Entity<T> entity)
    {
        bool isHit = TryRead(GetKey<T>(MemberScoreAndRank, leaderboardId, [entityId]), out Entity<T>[] entities);
        entity = entities.FirstOrDefault();
        return isHit;
    }

    public bool TryGetMultipleMembersScoreAndRank<T>(string leaderboardId, string[] entityIds, out Entity<T>[] entities) =>
        TryRead(GetKey<T>(MultipleMembersScoreAndRank, leaderboardId, entityIds), out entities);

    public bool TryGetMembersAroundMember<T>(string leaderboardId, string entityId, int pageSize, out Entity<T>[] entities) =>
        TryRead(GetKey<T>(MembersAroundMember, leaderboardId, [entityId, $"{pageSize}"]), out entities);

    public bool TryGetCacheTopNMembers<T>(string leaderboardId, int pageSize, out Entity<T>[] entities) =>
        TryRead(GetKey<T>(TopNMembers, leaderboardId, [$"{pageSize}"]), out entities);

    public void Clear()
    {
        _file.Delete();
        _cache.Clear();
    }

    /// <summary>FNV-1a, because keys are stored and the runtime's own hash of a text changes with every start.</summary>
    static int GetKey<T>(string query, string leaderboardId, IEnumerable<string> values)
    {
        string text = string.Join('_', [query, leaderboardId, typeof(T).Name, .. values.Order(StringComparer.Ordinal)]);
        uint hash = 2166136261;
        foreach (byte letter in Encoding.UTF8.GetBytes(text))
            hash = unchecked((hash ^ letter) * 16777619);
        return unchecked((int)hash);
    }

    /// <summary>A raw element that isn't there can't be written. A null can, and reads as the same.</summary>
    static Entity<object> Untyped<T>(Entity<T> entity) => new(
        entity.id, entity.score, entity.rank, entity.metadata is JsonElement { ValueKind: JsonValueKind.Undefined } ? null : entity.metadata);

    /// <summary>Metadata that comes from the file is still raw JSON.</summary>
    static Entity<T> Typed<T>(Entity<object> stored) =>
        stored.metadata is null ? stored : stored with { metadata = AnyJson.To(typeof(T), stored.metadata) };

    /// <summary>Some metadata can be read but not written, such as a name cut in the middle of an emoji. It would fail every later save.</summary>
    static bool CanBeWritten(LumeqCacheData entry)
    {
        try
        {
            PlatformJson.Write(new[] { entry });   // as deep as it will lie in the file
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)   // the latter for a raw element that isn't there
        {
            return false;
        }
    }

    void Store<T>(int key, Entity<T>[] entities)
    {
        LumeqCacheData entry = new(Now, Array.ConvertAll(entities, Untyped));
        if (CanBeWritten(entry))
            _cache[key] = entry;
        else
            _cache.Remove(key);
        Save();
    }

    bool TryRead<T>(int key, out Entity<T>[] entities)
    {
        entities = [];
        if (_cache.GetValueOrDefault(key).Entities is not { } stored)
            return false;
        try
        {
            entities = Array.ConvertAll(stored, Typed<T>);
            return true;
        }
        catch (JsonException)   // it was stored for a type of the same name and another shape
        {
            return false;
        }
    }

    void Save() => _file.Write(_cache);
}
