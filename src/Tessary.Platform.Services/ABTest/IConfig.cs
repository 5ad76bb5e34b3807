using System.Collections.Specialized;

namespace Tessary.Platform.ABTest;

/// <summary>Where the assignments come from.</summary>
public interface IConfig
{
    event Action? Update;

    ABTestConfig Get();

    /// <summary>Tells the server what is known here; with <paramref name="update"/> at once.</summary>
    void AddCustomParameters(NameValueCollection customParameters, bool update);
}
