namespace Tessary.Platform.Clans.API.Models;

/// <summary>
/// What all answers of the clans service have in common. The models hold only what somebody reads, and their numbers and flags may be null,
/// so that nothing else can spoil an answer.
/// </summary>
interface IClansResponse
{
    bool? Success { get; }
}
