namespace Tessary.Platform.Store.Entities;

/// <summary>One entry of the catalogue.</summary>
public interface IReadOnlyProduct
{
    string Id { get; }

    [Obsolete("Please, use SectionIds instead")]
    string? SectionId { get; }

    string[]? SectionIds { get; }
    string? Type { get; }
    IReadOnlyDictionary<string, object?>? Metadata { get; }

    /// <summary>Whether it is paid with real money.</summary>
    bool IsIap { get; }

    bool IsSubscription { get; }
    bool IsSupplyLimited { get; }
    bool IsTimeLimited { get; }
    int InitialSupply { get; }

    /// <summary>How often it can still be bought. It means nothing unless the supply is limited.</summary>
    int Supply { get; }

    string? FallbackPrice { get; }

    /// <summary>The default value where the service names no time.</summary>
    DateTimeOffset AvailabilityStart { get; }

    /// <inheritdoc cref="AvailabilityStart"/>
    DateTimeOffset AvailabilityEnd { get; }

    IReadOnlyPrice Price { get; }
    IReadOnlyContent Content { get; }
}
