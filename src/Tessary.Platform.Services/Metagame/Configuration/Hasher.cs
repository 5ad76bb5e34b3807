using System.Security.Cryptography;

namespace Tessary.Platform.Metagame.Configuration;

/// <summary>SHA-1 in lower-case digits, or nothing for no data. It tells versions apart, and protects nothing.</summary>
public sealed class Hasher : IHasher
{
    public string GenerateHash(byte[]? data) => data is null or [] ? "" : Convert.ToHexStringLower(SHA1.HashData(data));
}
