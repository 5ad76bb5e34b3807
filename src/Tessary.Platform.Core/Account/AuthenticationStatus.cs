namespace Tessary.Platform.Account;

/// <summary>How far the login has come.</summary>
public enum AuthenticationStatus { Unauthenticated, Authenticating, Authenticated }
