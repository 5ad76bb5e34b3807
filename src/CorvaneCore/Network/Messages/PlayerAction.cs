namespace CorvaneCore.Network.Messages;

/// <summary>The cards that one player plays in one round.</summary>
public sealed record PlayerAction(int RoundNumber, int PlayerIndex, IReadOnlyList<int> Cards);
