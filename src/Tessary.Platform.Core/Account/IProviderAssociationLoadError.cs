namespace Tessary.Platform.Account;

/// <summary>Why the linked providers aren't known.</summary>
public interface IProviderAssociationLoadError
{
    string Message { get; }
}
