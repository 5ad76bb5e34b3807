namespace Tessary.Platform.Utilities;

/// <summary>A source of ids that nobody else has.</summary>
public interface IIdGenerator
{
    string GenerateId();
}
