namespace Vantor.Gameplay.Town.Plan;

/// <summary>One of the townspeople, at the post where he gives his quests.</summary>
/// <param name="Round">Where he goes in turn while he has nothing for the hero.</param>
/// <param name="SmallTalk">What he then says to a hero who comes by.</param>
public sealed record Person(string Name, Spot[] Round, string[] SmallTalk) : Spot
{
    public string Model => $"person_{Name}".ToLowerInvariant();
}
