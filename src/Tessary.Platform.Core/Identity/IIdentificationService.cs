namespace Tessary.Platform.Identity;

/// <summary>The file of installs and sessions.</summary>
public interface IIdentificationService
{
    /// <summary>False where the disk refuses.</summary>
    bool StoreIdentificationData(PlatformIdentification identification);

    /// <summary>The text of the file, unless it is missing, empty or torn.</summary>
    string? FetchIdentificationData();

    void LoadIdentificationData(string text, PlatformIdentification identification);

    bool VerifyIdentificationData(IPlatformIdentification identification);
}
