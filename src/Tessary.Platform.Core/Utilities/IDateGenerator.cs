namespace Tessary.Platform.Utilities;

/// <summary>The present, in universal time.</summary>
public interface IDateGenerator
{
    DateTimeOffset Now { get; }
    long NowUnixTimeInSeconds { get; }
}
