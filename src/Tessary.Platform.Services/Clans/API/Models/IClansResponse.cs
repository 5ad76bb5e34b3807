namespace Tessary.Platform.Clans.API.Models;

/// <summary>What all answers of the clans service have in common.</summary>
interface IClansResponse
{
    bool Success { get; }
}
