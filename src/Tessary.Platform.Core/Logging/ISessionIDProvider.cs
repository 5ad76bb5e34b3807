namespace Tessary.Platform.Logging;

/// <summary>What ties the lines of one run together.</summary>
public interface ISessionIDProvider
{
    string GetSessionID();
}
