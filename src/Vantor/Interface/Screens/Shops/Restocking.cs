namespace Vantor.Interface.Screens.Shops;

/// <summary>How a shop gets new goods: by itself at some time, or at once for a token.</summary>
/// <param name="Reason">What the token is booked under.</param>
public sealed record Restocking(Func<DateTimeOffset> NextTime, Action RollNow, string Reason);
