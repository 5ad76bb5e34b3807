namespace Tessary.Platform.CloudSave;

/// <summary>What a player shows of himself to all others.</summary>
public interface IPlayerProfile
{
    string? Name { get; set; }

    /// <summary>Is set when the profile is published.</summary>
    string? AccountID { get; set; }

    string? Region { get; set; }
    string? PictureURL { get; set; }

    /// <summary>Is kept on the server only: after a restart it is missing until the profile was fetched.</summary>
    Dictionary<string, string>? Metadata { get; set; }
}
