namespace Tessary.Platform.Metagame.Requests;

/// <summary>One call on a route of the server.</summary>
interface IMetagameRequestReadOnly
{
    int Identifier { get; }
    string Route { get; }
}
