namespace Tessary.Platform.Metagame.Configuration;

/// <summary>Names a version of a document as the server does.</summary>
public interface IHasher
{
    string GenerateHash(byte[]? data);
}
