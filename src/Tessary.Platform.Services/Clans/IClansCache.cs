namespace Tessary.Platform.Clans;

/// <summary>Where the player is kept once the service has described him.</summary>
interface IClansCache
{
    IReadOnlyClansPlayer Player { get; set; }
}
