using System.Globalization;

namespace Tessary.Platform;

/// <summary>The player's place in one experiment.</summary>
public sealed record ABTestTest
{
    public string? Name { get; set; }
    public string? Group { get; set; }

    /// <summary>Above 0 while the player takes part.</summary>
    public int Version { get; set; }

    public string? State { get; set; }

    /// <summary>Whether the experiments manager is to hear of it.</summary>
    public bool IsKohrtExperiment { get; set; }

    public bool IsTrackable => State != "noanalytics" && !IsFinished && Version > 0;
    public bool IsFinished => State == "finished";
    public string FormattedGroup => string.IsNullOrEmpty(Group) ? "(undef)" : Group;

    /// <summary>Takes the player out of it.</summary>
    public void Burn() => Version = Version > 0 ? -Version : Version;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Name}:{Version}={FormattedGroup}");
}
